import {appStorage} from '@library/common/session';
import appEventBus, {GOTO_SCHEMA} from '@library/core/eventBus';
import {createRef, useEffect, useState} from 'react';
import {openDialog} from '../widgets/dialogs';
import {PromptInput, type PromptInputHandle} from '../widgets/PromptInput';
import {ActionRow} from '../widgets/rows';

const QUICK_NAV_CACHE_KEY = 'QUICK_NAV_CACHE_KEY';
const EXAMPLE = 'pordex3711://ostrel_biz_app/OstrelSearch?searchText=Norrvik';
/** Milliseconds after which the panel has closed. */
const JUMP_AFTER = 1000;

const remember = (link: string) => void appStorage.setItem(QUICK_NAV_CACHE_KEY, link).catch(() => {});

function jump(link: string) {
  appEventBus.emit(GOTO_SCHEMA, link);
  remember(link);
}

/** Opens a link like one from outside the app, and remembers it for the next time. */
export function QuickJumpPanel({close}: {close: () => void}) {
  const [link, setLink] = useState('');
  useEffect(() => {
    appStorage.getItem(QUICK_NAV_CACHE_KEY).then(
      stored => stored && setLink(stored),
      () => {},
    );
  }, []);

  const edit = () => {
    const input = createRef<PromptInputHandle>();
    openDialog({
      title: '快速跳转',
      size: 'lg',
      content: <PromptInput ref={input} message={`如：${EXAMPLE}`} defaultValue={link} />,
      operationDirection: 'column',
      operationNodes: [
        {
          text: '跳转',
          style: 'confirm',
          onPress() {
            const target = input.current?.getText() ?? '';
            close();
            setTimeout(() => jump(target), JUMP_AFTER);
          },
        },
        {
          text: '清除',
          style: 'default',
          onPress() {
            remember('');
            setLink('');
          },
        },
        {text: '取消', style: 'cancel'},
      ],
    });
  };

  return <ActionRow title="快速跳转" action={link ? '点击查看' : '点击设置'} onPress={edit} />;
}
