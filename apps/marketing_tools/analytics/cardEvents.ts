/*
 * Builds the analytics reporters for the employee's card from fixed page and button texts, and
 * adds those for the card's poster. The latter come from shareEvents because they also report to
 * the back end.
 */
import {toolkitCollector} from './collector';
import {cardPosterShares} from './shareEvents';

const CARD = '名片信息页';
const CARD_EDIT = '编辑名片页';
const MINE = '工作台页';

const press = (source_page: string, func_type: string, ext_info: object | null = null) => ({
  source_page,
  func_type,
  ext_info,
});

/** Events of the card's pages and row. They never contain what the user writes on his card. */
export const cardAnalytics = {
  ...toolkitCollector.reporters({
    collectProfilePress: press(MINE, '我的名片'),
    collectCheckCardDetail: press(MINE, '查看名片信息'),
    collectSharePanel: press(MINE, '分享名片'),
    collectClickCardEdit: press(CARD, '编辑名片'),
    collectSharePosterBtnClick: press(CARD, '分享名片'),
    collectClickCardInfoSave: press(CARD_EDIT, '保存'),
    collectEditAvatar: press(CARD_EDIT, '编辑头像'),
    // The one reporter here with an argument: its record is made at each call, while the others
    // are built once on loading.
    collectEditCardStyle: (businessCardType: string) => press(CARD_EDIT, '选择名片样式', {businessCardType}),
    collectEditPhoneNumber: press(CARD_EDIT, '编辑手机号'),
  }),
  ...cardPosterShares,
};
