import type {CommonContextValue} from '../../app/CommonContext';
import {DailyReportCard} from './registry';

/** The entries of the menu "添加数据": the cards that the user has the right to add, the most important first. */
export const cardTools = (
  authCodesMap: CommonContextValue['authCodesMap'],
  {isFocusProblemModule = false} = {},
) =>
  isFocusProblemModule
    ? []
    : [...DailyReportCard.cardMap.values()]
        .flatMap(({cardKey: key, toolBar}) => {
          if (!toolBar || toolBar.visible === false) return [];
          const {name: label, authCode, visible: _visible, ...icon} = toolBar;
          const right = authCode && authCodesMap[authCode];
          return authCode && !right ? [] : [{key, label, ...icon, priority: right?.priority ?? 0}];
        })
        .toSorted((one, other) => one.priority - other.priority);

export type CardTool = ReturnType<typeof cardTools>[number];
