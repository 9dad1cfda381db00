import type { ReactNode } from 'react';
import {
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type KeyboardTypeOptions,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Image } from 'expo-image';

import { phone } from '@/platform/os';
import { pickPictures, type Picked } from '@/platform/picker';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { Icon } from './Icon';
import { Input } from './Input';
import { MainButton } from './MainButton';
import { withMediaPermission } from '@/services/MsgInfo';
import { scaleSize } from '@/base/scale';
import { Sheet } from './Sheet';
import { Text } from './Text';

type Common = {
  isShow?: boolean;
  hide: () => void;
  /** The text; the host keeps it and hears every change. */
  DataVal?: string;
  placeholder?: string;
  onChange?: (text: string) => void;
  submit?: () => void;
  keyboardType?: KeyboardTypeOptions;
  /** Moves the sheet against the on-screen keyboard. */
  offsety?: number;
  bgstyle?: StyleProp<ViewStyle>;
  borderstyle?: StyleProp<ViewStyle>;
};

type TextSheetProps = Common & {
  keyboard: { behavior: 'padding' | 'height'; keyboardVerticalOffset: number };
  maxLength?: number;
  above?: ReactNode;
  below: ReactNode;
};

const TextSheet = ({ keyboard, maxLength, above, below, ...props }: TextSheetProps) => (
  <Sheet
    isShow={props.isShow}
    onClose={props.hide}
    closesOutside
    keyboard={keyboard}
    veilStyle={props.bgstyle}
    panelStyle={[styles.panel, props.borderstyle]}
  >
    {above}
    <Input
      style={styles.text}
      multiline
      numberOfLines={6}
      value={props.DataVal ?? ''}
      placeholder={props.placeholder}
      maxLength={maxLength}
      keyboardType={props.keyboardType}
      onChangeText={props.onChange}
    />
    {maxLength && (
      <Text look="tiny" style={styles.counter}>
        {(props.DataVal ?? '').length}/{maxLength}
      </Text>
    )}
    {below}
  </Sheet>
);

const MOST_PICTURES = 9;
const LONGEST_NOTE = 1500;

type PullProps = Common & {
  title?: string;
  /** What the host's button started is under way. */
  busy?: boolean;
  twobtn?: boolean;
  btnTit?: string;
  btnTit1?: string;
  btnFun1?: () => void;
  btnStyle1?: StyleProp<ViewStyle>;
  btnTit2?: string;
  btnFun2?: () => void;
  /** Takes picked pictures with -1, or "" with the place of one that goes. Without it there are no pictures. */
  handleSetFileList?: (files: Picked[] | '', place: number) => void;
  /** Called when a picture has gone. */
  handleSetImg?: (place: number) => void;
  fileList?: Picked[];
};

/** Takes a short text, and pictures where the host wants any. */
export function PullTheBox(props: PullProps) {
  const { title, placeholder = '请填写...', handleSetFileList, offsety } = props;
  const usual = phone.os === 'ios' ? scaleSize(20) : 0;
  return (
    <TextSheet
      {...props}
      placeholder={placeholder}
      maxLength={handleSetFileList && LONGEST_NOTE}
      keyboard={{ behavior: phone.os === 'ios' ? 'padding' : 'height', keyboardVerticalOffset: offsety || usual }}
      above={
        title ? (
          <Text look="heading" center style={styles.title}>
            {title}
          </Text>
        ) : null
      }
      below={
        <>
          {handleSetFileList && <Pictures {...props} handleSetFileList={handleSetFileList} />}
          {props.twobtn ? (
            <View style={styles.two}>
              <MainButton
                title={props.btnTit1 ?? '取消'}
                look="plain"
                onPress={props.btnFun1}
                style={[styles.half, props.btnStyle1]}
              />
              <MainButton
                title={props.btnTit2 ?? '提交'}
                busy={props.busy}
                onPress={props.btnFun2}
                style={styles.half}
              />
            </View>
          ) : (
            <MainButton title={props.btnTit ?? '提交'} busy={props.busy} onPress={props.submit} style={styles.one} />
          )}
        </>
      }
    />
  );
}

type PicturesProps = Pick<PullProps, 'fileList' | 'handleSetImg'> & Required<Pick<PullProps, 'handleSetFileList'>>;

function Pictures({ fileList, handleSetFileList, handleSetImg }: PicturesProps) {
  const room = fileList ? MOST_PICTURES - fileList.length : 0;
  const changePhoto = () =>
    withMediaPermission(async () => {
      // A file may be no picture, or lie in a cloud that can't be reached.
      const picked = await pickPictures(room).catch(() => undefined);
      if (!picked) return CONST.WToast('图片读取失败，请重试');
      if (picked.length) handleSetFileList(picked.slice(0, room), -1);
    });
  const remove = (place: number) => {
    handleSetFileList('', place);
    handleSetImg?.(place);
  };
  return (
    <>
      <Text look="note" color="red" style={styles.most}>
        (要求最多可上传9张图片内容)
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.pictures}>
        {fileList?.map(({ uri }, place) => (
          <View key={`${uri}-${place}`}>
            <Image source={uri} style={styles.picture} />
            <Pressable
              style={styles.remove}
              onPress={() => remove(place)}
              hitSlop={12}
              accessibilityRole="button"
              accessibilityLabel="移除图片"
            >
              <Icon name="close" size={24} color={colors.white} />
            </Pressable>
          </View>
        ))}
        {room > 0 && (
          <Pressable style={[styles.picture, styles.add]} onPress={changePhoto} accessibilityRole="button">
            <Icon name="camera-outline" size={44} color={colors.muted} />
            <Text look="tiny" style={styles.addText}>
              添加图片
            </Text>
          </Pressable>
        )}
      </ScrollView>
    </>
  );
}

/** Takes a comment. */
export const CommentTheBox = (props: Common) => (
  <TextSheet
    {...props}
    placeholder={props.placeholder ?? '点赞是喜欢，评论是真爱'}
    keyboard={{ behavior: 'height', keyboardVerticalOffset: Math.max(props.offsety ?? 0, 0) }}
    above={
      <Pressable
        style={styles.close}
        onPress={props.hide}
        hitSlop={12}
        accessibilityRole="button"
        accessibilityLabel="关闭评论"
      >
        <Image source={CLOSE_ICON} style={styles.closeIcon} />
      </Pressable>
    }
    below={
      <Pressable style={styles.publish} onPress={props.submit} hitSlop={12} accessibilityRole="button">
        <Text look="heading" color="orange">
          发布
        </Text>
      </Pressable>
    }
  />
);

const CLOSE_ICON = `${CONST.global.ossImgUrl}Uploads/files/web/20230609/14508422691686301620815.png`;

const styles = StyleSheet.create({
  panel: { padding: scaleSize(32), paddingBottom: scaleSize(48) },
  title: { marginBottom: scaleSize(24) },
  text: {
    height: scaleSize(42 * 6 + 48),
    padding: scaleSize(24),
    borderRadius: scaleSize(20),
    backgroundColor: colors.ground,
  },
  counter: { marginTop: scaleSize(8), textAlign: 'right' },
  most: { marginTop: scaleSize(12) },
  pictures: { gap: scaleSize(20), paddingTop: scaleSize(20) },
  picture: { width: scaleSize(150), height: scaleSize(150), borderRadius: scaleSize(12) },
  remove: {
    position: 'absolute',
    top: scaleSize(6),
    right: scaleSize(6),
    width: scaleSize(36),
    height: scaleSize(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(18),
    backgroundColor: colors.shade,
  },
  add: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.sand },
  addText: { marginTop: scaleSize(8) },
  two: { flexDirection: 'row', justifyContent: 'space-between', marginTop: scaleSize(32) },
  half: { width: '48%' },
  one: { marginTop: scaleSize(32) },
  close: { alignSelf: 'flex-end', marginBottom: scaleSize(16) },
  closeIcon: { width: scaleSize(52), height: scaleSize(52) },
  publish: { alignSelf: 'flex-end', marginTop: scaleSize(24) },
});
