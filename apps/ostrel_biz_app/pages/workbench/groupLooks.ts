import applyBackground from '../../assets/workbench/applyBackground.svg';
import apply from '../../assets/workbench/apply.svg';
import approveBackground from '../../assets/workbench/approveBackground.svg';
import approve from '../../assets/workbench/approve.svg';
import databoardBackground from '../../assets/workbench/databoardBackground.svg';
import databoard from '../../assets/workbench/databoard.svg';

type GroupLook = {icon?: string; background?: string; color?: string};

const looks: Readonly<Record<string, GroupLook>> = {
  databoard: {icon: databoard, background: databoardBackground, color: '#108A32'},
  apply: {icon: apply, background: applyBackground, color: '#05779A'},
  approve: {icon: approve, background: approveBackground, color: '#0D58AD'},
};

/** A group that the app doesn't know has neither pictures nor a colour. */
export const lookOf = (iconName: string): GroupLook =>
  (Object.hasOwn(looks, iconName) && looks[iconName]) || {};
