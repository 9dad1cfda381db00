import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';

// What `npm run bench` measures the app against: the least that an Expo page can be.
registerRootComponent(() => (
  <View>
    <Text>Empty</Text>
  </View>
));
