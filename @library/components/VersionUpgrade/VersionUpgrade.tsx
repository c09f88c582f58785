/*
 * Looks for a newer version shortly after mounting and again whenever the app becomes active, and
 * offers it in a dialog. findUpgrade decides whether there is anything to offer; the component
 * keeps the answer and opens the dialog. The buttons first record the choice with collectUpgrade,
 * then either remember a postponement and close, or start the download. useDownload holds the
 * progress, which the installer's events update and the main button shows. With isInitCheckVersion
 * off, no check runs and nothing is drawn.
 */
import {DebugSettings} from '@library/common/config';
import {errorReport} from '@library/common/monitoring';
import {DeviceUtils} from '@library/common/nativeServices';
import {type UpgradeInfo, versionChecker} from '@library/common/services/versionChecker';
import {useTurn} from '@library/core/turns';
import {BackgroundUpdateModule} from '@platform/updates/installer';
import {isOnWifi} from '@platform/network';
import {useEffect, useState} from 'react';
import {AppState, DeviceEventEmitter, Platform, Pressable, ScrollView, StyleSheet} from 'react-native';
import {Modal, Text, type Theme, Toast, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import {readNotes, sizeText} from './notes';
import {isPostponed, neverRemind, remindTomorrow} from './postponed';
import {Rocket} from './Rocket';
import {collectUpgrade} from './tracking';

/**
 * Milliseconds between mounting and the first check.
 */
const AFTER_START = 300;

export type VersionUpgradeProps = {
  /** Checks for a newer version when the component appears. */
  isInitCheckVersion?: boolean;
};

/**
 * Undefined means that there is nothing to show: the check is switched off, no update with details
 * exists, or the user has put this version off.
 */
async function findUpgrade(): Promise<UpgradeInfo | undefined> {
  if (!DebugSettings.getCheckAppUpgrade()) return undefined;
  const {canUpdate, newVersion, upgradeInfo} = await versionChecker.getLastestPkg();
  if (!canUpdate || !upgradeInfo) return undefined;
  const isForced = upgradeInfo.update_mode === 'necessary';
  // A forced upgrade doesn't ask for a postponement, so one remembered earlier can't hide it.
  return isForced || !(await isPostponed(newVersion)) ? upgradeInfo : undefined;
}

/** The progress of the installer's download; null if none is running. */
function useDownload() {
  // null and 0 differ: at 0 a download has just begun and the button is disabled, at null it can
  // be pressed.
  const [progress, setProgress] = useState<number | null>(null);
  useEffect(() => {
    const {EVENT_ON_DOWNLOAD_PROGRESS_CHANGE, EVENT_ON_DOWNLOAD_COMPLETE} = BackgroundUpdateModule;
    // The events are app-wide, so the progress shown follows them whoever started the download.
    const subscriptions = [
      DeviceEventEmitter.addListener(EVENT_ON_DOWNLOAD_PROGRESS_CHANGE, event => setProgress(event.progress)),
      DeviceEventEmitter.addListener(EVENT_ON_DOWNLOAD_COMPLETE, () => setProgress(null)),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, []);

  async function start({download_url: link, platform_uniq_version: version = ''}: UpgradeInfo) {
    try {
      // The await keeps a rejection inside this try; with a bare return it would pass the catch
      // by. Progress stays null on this path, so the button remains usable.
      if (Platform.OS === 'ios') return await versionChecker.loadNewerVersion();
      // Thrown inside the try, so a missing link ends like a failed download: with a message, a
      // report and a button that works again.
      if (!link) throw new Error('The newer version has no installer');
      // Disables the button before the first event arrives, so a second press can't start the
      // download twice. After a success it is the completion event that sets null again.
      setProgress(0);
      await BackgroundUpdateModule.versionUpdate(link, version);
    } catch (error) {
      setProgress(null);
      Toast.error('下载失败，请重试');
      errorReport(error, {position: 'VersionUpgrade'});
    }
  }
  return {progress, start};
}

/** Offers a newer version and downloads it. The user can't postpone a forced one. */
export function VersionUpgrade({isInitCheckVersion = true}: VersionUpgradeProps) {
  const looks = useTheme(upgradeLooks);
  const [upgrade, setUpgrade] = useState<UpgradeInfo>();
  const [isOpen, setOpen] = useState(false);
  // isOpen is only the wish to be shown; the Modal follows the answer of useTurn.
  const isSeen = useTurn(isOpen);
  const {progress, start} = useDownload();

  useEffect(() => {
    if (!isInitCheckVersion) return;
    const look = async () => {
      // If the check fails, nothing is shown, because the user hasn't asked for it.
      const found = await findUpgrade().catch(() => undefined);
      // A later check that finds nothing leaves a dialog that is already open as it is.
      if (!found) return;
      setUpgrade(found);
      setOpen(true);
    };
    const timer = setTimeout(look, AFTER_START);
    // Returning to the app checks again. A version put off stays away as long as isPostponed says
    // so, while a forced one comes back even if it had been closed.
    const subscription = AppState.addEventListener('change', state => void (state === 'active' && look()));
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [isInitCheckVersion]);

  // Closing the dialog leaves upgrade set, so the Modal stays mounted and can fade out instead of
  // vanishing.
  if (!upgrade) return null;
  const {platform_uniq_version: version = '', update_mode: mode, desc_info: notes, size} = upgrade;
  // The debug setting opens this way out for a forced upgrade too. Otherwise both buttons for
  // putting off are left out, and only the download remains.
  const canPutOff = mode !== 'necessary' || DebugSettings.getCanCloseUpgradeModal();
  // Builds the press handler for either button; the choice is the button's own text. The dialog
  // closes at once, without waiting until the version is remembered.
  const putOff = (choice: string, remember: (version: string) => unknown) => () => {
    collectUpgrade(choice, upgrade);
    void remember(version);
    setOpen(false);
  };
  return (
    <Modal
      aria-label="版本更新"
      visible={isSeen}
      animationType="fade"
      animationDuration={250}
      maskOpacity={0.6}
      zIndex={1500}
    >
      <View style={looks.card} accessibilityRole="alert">
        <Rocket style={looks.rocket} />
        {canPutOff && (
          <Pressable accessibilityRole="button" style={looks.never} onPress={putOff('不再提醒', neverRemind)}>
            <Text style={looks.neverText}>不再提醒</Text>
          </Pressable>
        )}
        <Text style={looks.title}>{`${version} 版本更新`}</Text>
        <Text style={looks.current}>{`当前 ${DeviceUtils.getAppVersion() || '--'}`}</Text>
        <ScrollView style={looks.notes} showsVerticalScrollIndicator={false}>
          {readNotes(notes).map(note => (
            <Text key={note} style={looks.note}>
              {note}
            </Text>
          ))}
        </ScrollView>
        {!isOnWifi() && (
          <Text style={looks.current}>{`当前非wifi环境，更新将消耗流量约${sizeText(size)}`}</Text>
        )}
        <Pressable
          accessibilityRole="button"
          disabled={progress !== null}
          style={looks.button}
          onPress={() => {
            // The dialog stays open after this press, because its button is where the progress
            // appears.
            collectUpgrade('立即更新', upgrade);
            void start(upgrade);
          }}
        >
          <Text style={looks.buttonText}>
            {progress === null ? '立即更新' : `正在下载中（${progress}%）...`}
          </Text>
        </Pressable>
        {canPutOff && (
          <Pressable accessibilityRole="button" onPress={putOff('明天提醒我', remindTomorrow)}>
            <Text style={looks.later}>明天提醒我</Text>
          </Pressable>
        )}
      </View>
    </Modal>
  );
}

/**
 * The card's height is fixed, so the notes take what the other parts leave and scroll if they are
 * longer. Negative offsets let the rocket rise 30 above the card and set the button for no more
 * reminders above its edge.
 */
const upgradeLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {width: 287, height: 342, paddingBottom: 14, borderRadius: 12, backgroundColor: theme.white},
    rocket: {marginTop: -30},
    never: {
      position: 'absolute',
      top: -40,
      right: 0,
      paddingHorizontal: 8,
      paddingVertical: 2,
      borderWidth: 1,
      borderColor: theme.white,
      borderRadius: 10,
    },
    neverText: {color: theme.white, fontSize: theme.font_size_tag},
    title: {fontSize: theme.font_size_title, fontWeight: theme.font_weight_medium, textAlign: 'center'},
    current: {color: theme.color_text_placeholder, fontSize: theme.font_size_tag, textAlign: 'center'},
    notes: {flex: 1, marginHorizontal: 20, marginVertical: 8},
    note: {color: theme.color_text_content, fontSize: theme.font_size_tip, lineHeight: 22},
    button: webStyle({
      height: 36,
      marginHorizontal: 20,
      marginTop: 6,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 18,
      backgroundImage: 'linear-gradient(91deg, #5955F9, #8055F9)',
    }),
    buttonText: {color: theme.white, fontSize: theme.font_size_subContent},
    later: {
      marginTop: 8,
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      textAlign: 'center',
    },
  });
