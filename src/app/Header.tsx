import { StyleSheet, View } from 'react-native';

import { CONST } from '@/ui/CONST';
import { BACK_ICON, TitleRow } from '@/ui/TitleRow';

type Props = { route: { params?: object }; navigation: { goBack(): void } };

/** The title bar that many routes share. Its title is the route's `name`; without one there is no bar. */
export function Header({ route, navigation }: Props) {
  const name = (route.params as { name?: string } | undefined)?.name;
  return (
    <View style={[styles.bar, { paddingTop: CONST.statusheight }]}>
      {name ? <TitleRow title={String(name)} icon={BACK_ICON} onPress={() => navigation.goBack()} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ bar: { backgroundColor: '#fff' } });
