/*
 * Reads one feedback record by the id in the route and puts it into the shared feedback form.
 * Earlier pairs in the list are passed over, so the form is the same with or without them.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { Loaded } from '@/ui/Loaded';
import { FeedbackForm, useFeedback } from './parts/feedback';

import type { ScreenProps } from '@/services/routeTypes';

/** A question that an assistant has answered, to answer it better. */
export default function FbDetail({ route }: ScreenProps<'fbDetail'>) {
  const { view } = useFeedback(route.params.id);
  return (
    <View style={styles.screen}>
      <Loaded {...view}>{({ info }) => <FeedbackForm info={info} screenKey={route.key} />}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.ground } });
