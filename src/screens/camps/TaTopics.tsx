/*
 * Shows the exhibits of one class above a button that opens the form for a new one. The class id
 * from the route goes to both, so what is published there belongs to the list seen here.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { push } from '@/services/navigation';
import { ExhibitList } from './parts/ExhibitList';
import { FootButton } from './parts/FootButton';

import type { ScreenProps } from '@/services/routeTypes';

/** The exhibits of a class, for the assistant who publishes them. */
export default function TaTopics({ route }: ScreenProps<'TaTopics'>) {
  const { traincampid } = route.params;
  return (
    <View style={styles.screen}>
      <ExhibitList campId={traincampid} type={1} />
      <FootButton title="发布展示区内容" onPress={() => push('PublishTopic', { traincampid })} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.ground } });
