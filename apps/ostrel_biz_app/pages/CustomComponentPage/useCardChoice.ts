import {onUserReset, rememberUser} from '@library/core/userReset';
import {EVENT_CONFIGURABLE_VIEW_CHANGE_CONFIG} from '@library/components/ConfigurableView';
import {useRequest} from '@library/shared/data';
import {failureText} from '@library/shared/http';
import {useEffect, useEffectEvent, useMemo, useState} from 'react';
import {DeviceEventEmitter} from 'react-native';
import {Toast} from 'vantel';
import {sameContent} from 'vantel/inner';
import {
  type CardLists,
  type Cards,
  cardSettingsApi,
  type CustomComponentConfig,
  getListFromConfig,
  toComponentList,
} from './cardSettings';

/** A choice that couldn't be saved, which is there again when the page next opens with the same settings. */
let refused: {settings: Cards; choice: CardLists} | undefined;

/** The save that still runs after the page has closed. */
let saving: Promise<void> | undefined;

onUserReset(() => {
  refused = undefined;
  saving = undefined;
});

const nothing: CustomComponentConfig = {employeeConfig: [], defaultConfig: []};

const startOf = ({employeeConfig}: CustomComponentConfig): CardLists =>
  refused && sameContent(refused.settings, employeeConfig)
    ? refused.choice
    : getListFromConfig(employeeConfig);

/** The cards of an area, which are loaded when the page opens and saved when it closes. */
export function useCardChoice(moduleId: number | string) {
  const reading = useRequest({
    async request() {
      // The former page may still be saving: earlier settings would lack the user's last choice.
      await saving;
      return cardSettingsApi.read(moduleId);
    },
    defaultData: nothing,
    trigger: [moduleId],
  });
  const config = reading.data;
  const start = useMemo(() => startOf(config), [config]);
  const [choice = start, setChoice] = useState<CardLists>();
  const [isSameUser] = useState(rememberUser);

  const save = useEffectEvent(async () => {
    const {employeeConfig: settings} = config;
    const componentList = toComponentList(settings, choice);
    // If the page closes because the user signs out, nothing is saved.
    if (!isSameUser()) return;
    // If the settings couldn't be loaded, the refused choice was never shown again and has to stay.
    if (settings.length > 0) refused = undefined;
    if (sameContent(componentList, settings)) return;
    const notice = Toast.loading({content: '保存中', duration: 0});
    try {
      await cardSettingsApi.save(moduleId, componentList);
      if (!isSameUser()) return;
      DeviceEventEmitter.emit(EVENT_CONFIGURABLE_VIEW_CHANGE_CONFIG, moduleId);
      Toast.success('保存成功');
    } catch (error) {
      if (!isSameUser()) return;
      refused = {settings, choice};
      Toast.error(`保存失败:${failureText(error)}`);
    } finally {
      // Removed for the next user, too.
      Toast.remove(notice);
    }
  });
  useEffect(() => () => void (saving = save()), []);

  return {...reading, choice, setChoice, defaultConfig: config.defaultConfig};
}
