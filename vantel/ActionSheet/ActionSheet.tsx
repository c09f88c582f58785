import {useEffect, useEffectEvent, useRef} from 'react';
import {Portal} from '../Portal/Portal';
import type {ActionSheetOption, ActionSheetProps, makeActionSheetPanel} from './ActionSheetPanel';

/** Choices that rise from the bottom: placed in a page and opened by `visible`, or opened by `show`. */
export function makeActionSheet(ActionSheetPanel: ReturnType<typeof makeActionSheetPanel>) {
  function ActionSheet<Option extends ActionSheetOption>(props: ActionSheetProps<Option>) {
    const {visible = false, onVisibleChange} = props;
    const last = useRef(visible);
    const tell = useEffectEvent(() => onVisibleChange?.(visible));
    useEffect(() => {
      if (last.current !== visible) tell();
      last.current = visible;
    }, [visible]);
    return <ActionSheetPanel {...props} />;
  }

  ActionSheet.show = <Option extends ActionSheetOption>(props: ActionSheetProps<Option>) => {
    const remove = () => Portal.remove(shown.key, shown.portalName);
    const shown = Portal.add(<ActionSheetPanel {...props} isFunctionCall remove={remove} />, {
      zIndex: props.zIndex,
    });
    ActionSheetPanel.INSTANCE_ID = shown.key;
    ActionSheetPanel.PORTAL_NAME = shown.portalName;
  };

  /** Removes the sheet that `show` opened last, at once. */
  ActionSheet.close = () => Portal.remove(ActionSheetPanel.INSTANCE_ID, ActionSheetPanel.PORTAL_NAME);

  return ActionSheet;
}
