import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { backButton, NavBar } from '@/ui/NavBar';

type Props = { route: { params?: object }; navigation: { goBack(): void } };

export const titleOf = ({ params }: Props['route']) => (params as { name?: string } | undefined)?.name;

/** The title bar that many routes share. Its title is the route's `name`; without one there is no bar. */
export function Header({ route, navigation }: Props) {
  const name = titleOf(route);
  return (
    <View style={[styles.bar, { paddingTop: CONST.statusheight }]}>
      {name ? <NavBar title={String(name)} leftButton={{ ...backButton, onPress: () => navigation.goBack() }} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ bar: { backgroundColor: colors.white } });
