import {colors, type HeaderNode} from 'vantel';

/** The action of a form's header, light while it can't be used. */
export const submitAction = (text: string, isReady: boolean, submit: () => Promise<void>): HeaderNode => ({
  text,
  textStyle: {color: isReady ? colors.primary_6 : colors.primary_2},
  handler: () => void (isReady && submit()),
});
