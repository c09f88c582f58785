import type {EnumLists} from '@library/shared/enums';
import type {useWorkToast} from '@library/shared/ui';
import type {IconName} from 'vantel';
import type {ComponentType, ReactElement, RefObject} from 'react';
import type {AuthCode} from '../../app/user';
import type {DeptState} from '../../hooks/useDept';
import type {EditorHandle} from '../editor/handle';
import type {ProblemOption} from '../model/cardTypes';
import type {DailyReportCardItem, SectionContents, TemplateCard} from '../model/types';
import type {Html} from './html';
import type {CardPeriodParams} from './period';

type Data = Record<string, any>;

export type CardRenderOptions = {planningEnums: EnumLists; isDisable?: boolean};

export type TemplateContext = {
  /** All cards of the template in that section. */
  cards: readonly TemplateCard[];
  reportDate: string;
  date: CardPeriodParams;
  /** The user's department; missing for salespeople, who choose none. */
  deptId?: number;
};

export type CardToolBar = {
  name: string;
  /** The right that the user needs. */
  authCode?: AuthCode;
  visible?: boolean;
} & ({iconName: IconName} | {icon: ReactElement});

/** The props that the page of a report gives to the container of each card. */
export type CardContainerProps = {
  currActionEditor?: EditorHandle;
  /** The card that is edited; empty for a new one. */
  currActionCardIdRef: RefObject<string>;
  /** Figures for a card are on their way. */
  isRequestingRef: RefObject<boolean>;
  /** Says that they are, as long as the page is open. */
  during: ReturnType<typeof useWorkToast>;
  /** Forgets which card is edited. */
  resetEditor: () => void;
  reportDate: string;
  isFrontLine: boolean;
  deptInfo: DeptState;
};

/** `extraData`: values to begin with, different for each kind of card. */
export type CardEventPayload<Extra = any> = {
  blurAllEditor: () => void;
  reportDate: string;
  isFrontLine: boolean;
  getDefaultDeptId: () => Promise<number | undefined>;
  /** The section in which the cursor is. */
  currActionModuleId: number;
  moduleContentRef: RefObject<SectionContents>;
  extraData?: Extra;
};
export type CardClickPayload<Card = any> = CardEventPayload & {
  /** The id of what was tapped within the card. */
  domId: string;
  parsedCardData: Card;
};
export type ProblemClickPayload = {
  currActionEditor?: EditorHandle;
  cardType: ProblemOption['key'];
  extraData: ProblemOption;
};

export type CardEvents = {
  onToolBarClick: CardEventPayload;
  onCardClick: CardClickPayload;
  onProblemCardClick: ProblemClickPayload;
};
type EventName = keyof CardEvents;
export type CardListener<Name extends EventName> = (payload: CardEvents[Name]) => void;

/** All that makes a kind of card. */
export type DailyReportCardDefinition = {
  /** Stands in the empty line under the card. */
  placeholder?: string;
  /** Its entry in the menu "添加数据". */
  toolBar?: CardToolBar;
  /**
   * Its pickers and drawers, which stand beside the editors and listen to the card's events. With `lazy` they load only
   * where reports are written: readers need none of them.
   */
  cardContainer?: ComponentType<CardContainerProps>;
  render?: (cardData: Data, options: CardRenderOptions) => Html;
  /** The card's data with the figures of other days. Nothing when they can't be had: the card stays as it was. */
  fetchData?: (cardData: Data & CardPeriodParams) => Promise<Data | undefined>;
  /** Makes the cards of a new report from a card of the template. */
  fetchTemplateData?: (
    card: TemplateCard,
    index: number,
    context: TemplateContext,
  ) => Promise<readonly DailyReportCardItem[]>;
};

/** A kind of card. The constructor enters it in `cardMap`. */
export class DailyReportCard {
  /** In the order in which they were made; filled by `registry`. */
  static readonly cardMap = new Map<string, DailyReportCard>();

  /** Tells the listeners of all cards. */
  static emitEvent<Name extends EventName>(name: Name, payload: CardEvents[Name]) {
    for (const card of DailyReportCard.cardMap.values()) card.emit(name, payload);
  }

  private readonly listeners: {[Name in EventName]: Set<CardListener<Name>>} = {
    onToolBarClick: new Set(),
    onCardClick: new Set(),
    onProblemCardClick: new Set(),
  };

  constructor(
    readonly cardKey: string,
    readonly cardConfig: DailyReportCardDefinition,
  ) {
    DailyReportCard.cardMap.set(cardKey, this);
  }

  get placeholder() {
    return this.cardConfig.placeholder;
  }
  get toolBar() {
    return this.cardConfig.toolBar;
  }
  get cardContainer() {
    return this.cardConfig.cardContainer;
  }
  get render() {
    return this.cardConfig.render;
  }
  get fetchData() {
    return this.cardConfig.fetchData;
  }
  get fetchTemplateData() {
    return this.cardConfig.fetchTemplateData;
  }

  /** Tells this card's listeners. It has none while its container isn't there. */
  emit<Name extends EventName>(name: Name, payload: CardEvents[Name]) {
    for (const listener of this.listeners[name]) listener(payload);
  }
  addListener<Name extends EventName>(name: Name, listener: CardListener<Name>) {
    this.listeners[name].add(listener);
  }
  remove<Name extends EventName>(name: Name, listener: CardListener<Name>) {
    this.listeners[name].delete(listener);
  }
}
