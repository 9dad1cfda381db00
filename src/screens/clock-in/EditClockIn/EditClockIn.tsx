/*
 * Puts the editor together: the poster on top, a panel of backgrounds or texts below it, the bar
 * at the foot and the sheet for the finished picture. usePosterEditor holds the poster's content
 * and does the storing, while this component only knows which panel and category are open. A
 * choice in a panel goes to the editor, whose new info is then drawn by the poster and marked in
 * the panel.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { rowsOf } from '@/base/text';
import { StatusBar } from '@/platform/statusBar';
import { clockApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { SharePicture } from '@/shared/sharing/SharePicture';
import { Loaded } from '@/ui/Loaded';
import { useAsksToLeave } from '@/ui/useAsksToLeave';
import { PunchPoster } from '../parts/PunchPoster';
import { BackgroundPanel, type Category } from './BackgroundPanel';
import { EditorBar } from './EditorBar';
import { TextPanel } from './TextPanel';
import { usePosterEditor, type Suggestion } from './usePosterEditor';

import type { ScreenProps } from '@/services/routeTypes';

type Material = { photos?: Category[]; contents?: Suggestion[] };

// Another background, text or colour for the poster of a punch. Without a title bar: the system's own way back leaves it
export default function EditClockIn({ route }: ScreenProps<'EditClockIn'>) {
  // Its material_id takes precedence for the mark in the grid. With img_id 4 from the route,
  // picture 4 is marked until the editor has an id of its own, such as 5.
  const editor = usePosterEditor();
  const { info, punch_rule_id, isMaking } = editor;
  // Paused until there is a poster, whose punch_rule_id the request needs.
  const { record, view } = useRecord<Material>({
    url: clockApi.punchMaterial,
    params: { punch_rule_id },
    paused: !info,
  });
  // 0 shows the backgrounds, anything else the texts; the bar counts its tabs the same way.
  const [txtype, setTxtype] = useState(0);
  // Kept here and not in BackgroundPanel, which is unmounted while the texts are open. Coming back
  // from them thus finds the same category.
  const [ptype, setPtype] = useState(0);
  // Holds only while sending is under way; before and after it the screen can be left without a
  // question.
  useAsksToLeave(editor.isSending);

  // The poster is mounted under the same condition that makes the bar ready, info and record both
  // being there, so the two must change together.
  return (
    <View style={styles.screen}>
      <StatusBar light />
      <View style={styles.stage}>{info && record && <PunchPoster info={info} poster={editor.poster} />}</View>
      <View style={[styles.panel, isMaking && styles.resting]}>
        {info && (
          <Loaded {...view}>
            {({ photos, contents }) =>
              txtype === 0 ? (
                <BackgroundPanel
                  photos={rowsOf(photos)}
                  ptype={ptype}
                  onCategory={setPtype}
                  marked={editor.material_id ?? route.params?.img_id}
                  onChoose={editor.chooseBackground}
                />
              ) : (
                <TextPanel
                  contents={rowsOf(contents)}
                  info={info}
                  onColor={editor.chooseColor}
                  onChoose={editor.chooseText}
                />
              )
            }
          </Loaded>
        )}
      </View>
      <EditorBar
        txtype={txtype}
        onPanel={setTxtype}
        isMaking={isMaking}
        // Before that there is no poster to take a picture of.
        isReady={!!info && !!record}
        onMake={editor.handleClockIn}
      />
      <SharePicture {...editor.sheet} />
    </View>
  );
}

/**
 * The stage has a fixed height and the panel takes what is left. Resting shuts out touches as well
 * as fading the panel, so the poster can't be changed while its picture is being made.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: '#666666' },
  stage: { height: scaleSize(616), marginBottom: scaleSize(20) },
  panel: {
    flex: 1,
    borderTopLeftRadius: corner.large,
    borderTopRightRadius: corner.large,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  resting: { pointerEvents: 'none', opacity: 0.7 },
});
