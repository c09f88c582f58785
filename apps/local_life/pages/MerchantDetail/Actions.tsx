import {useOpenSheet} from '@library/core/navigation';
import {useState} from 'react';
import {ActionSheet} from 'vantel';
import {Popover} from '../../LocalLifeKit';
import {Footer} from './Footer';
import {RegisterLink} from './RegisterLink';
import {type ActionsOptions, useActions} from './useActions';

type Props = ActionsOptions & {
  /** Loads the user's rights again; missing unless that has failed. */
  onRetry: (() => void) | undefined;
};

/** The buttons below a merchant, with their sheets. */
export function Actions({onRetry, ...options}: Props) {
  const {creations, openAccount, registerUrl, giveBack, protect} = useActions(options);
  const [sheet, setSheet] = useState<'create' | 'account' | 'link'>();
  const close = () => setSheet(undefined);
  const create = () => {
    setSheet('create');
    // The state of the visit decides whether signing in or out is offered, so it is tried again after a failure.
    options.visit.retry?.();
  };
  useOpenSheet(sheet === 'account', close);
  const accounts = [
    openAccount,
    !!registerUrl && {text: '生成广告注册链接', run: () => setSheet('link')},
  ].filter(entry => !!entry);
  return (
    <>
      <Footer
        onRetry={onRetry}
        buttons={[
          creations.length > 0 && {text: '创建', icon: 'create', onPress: create},
          giveBack,
          protect,
          accounts.length > 0 && {text: '开户', icon: 'openAccount', onPress: () => setSheet('account')},
        ]}
      />
      <ActionSheet
        visible={sheet === 'account'}
        options={accounts.map(({text}) => ({key: text, text}))}
        cancelText="取消"
        onCancel={close}
        onMaskPress={close}
        onChange={(_text, at) => {
          close();
          accounts[at]?.run();
        }}
      />
      <Popover
        from="footer"
        isOpen={sheet === 'create'}
        items={creations}
        onClose={close}
        onChosen={({run}) => run()}
      />
      <RegisterLink url={sheet === 'link' && registerUrl ? registerUrl : undefined} onClose={close} />
    </>
  );
}
