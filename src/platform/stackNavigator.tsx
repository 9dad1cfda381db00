import { createNativeStackNavigator } from '@react-navigation/native-stack';

/** The phone's own stack of screens. */
export const Stack = createNativeStackNavigator();
