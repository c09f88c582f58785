import {latest} from '@library/core/latest';
import {onUserReset} from '@library/core/userReset';
import {EVENT_CONFIGURABLE_VIEW_CHANGE_CONFIG} from '@library/components/ConfigurableView';
import {useEffect, useEffectEvent, useState} from 'react';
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

/** A choice that the back end refused: it is there again when the page is next opened on the same settings. */
let refused: {settings: Cards; choice: CardLists} | undefined;

const visits = latest();
onUserReset(() => {
  visits.cancel();
  refused = undefined;
});

/** The cards of an area: read when the page opens, saved when it closes. */
export function useCardChoice(moduleId: number | string) {
  const [config, setConfig] = useState<CustomComponentConfig>({employeeConfig: [], defaultConfig: []});
  const [choice, setChoice] = useState<CardLists>({showList: [], hideList: []});
  const [loading, setLoading] = useState(true);
  const [isCurrent] = useState(() => visits.start());

  useEffect(() => {
    if (moduleId === '') return;
    let isOpen = true;
    const load = async () => {
      try {
        const read = await cardSettingsApi.read(moduleId);
        if (!isOpen) return;
        setConfig(read);
        const isLeft = refused && sameContent(refused.settings, read.employeeConfig);
        setChoice(isLeft && refused ? refused.choice : getListFromConfig(read.employeeConfig));
      } catch (error) {
        console.log('CustomComponentPage', error);
      } finally {
        if (isOpen) setLoading(false);
      }
    };
    void load();
    return () => {
      isOpen = false;
    };
  }, [moduleId]);

  const save = useEffectEvent(async () => {
    const {employeeConfig: settings} = config;
    const componentList = toComponentList(settings, choice);
    // A page that closes because the user signs out has nobody to save for.
    if (moduleId === '' || !isCurrent()) return;
    // Without the settings the user has seen nothing of his choice.
    if (settings.length > 0) refused = undefined;
    if (sameContent(componentList, settings)) return;
    Toast.loading({content: '保存中', duration: 0});
    try {
      await cardSettingsApi.save(moduleId, componentList);
      DeviceEventEmitter.emit(EVENT_CONFIGURABLE_VIEW_CHANGE_CONFIG, moduleId);
      Toast.success('保存成功');
    } catch (error) {
      if (isCurrent()) refused = {settings, choice};
      Toast.error(`保存失败:${(error as Error).message ?? ''}`);
    }
  });
  useEffect(() => () => void save(), []);

  return {loading, choice, setChoice, defaultConfig: config.defaultConfig};
}
