import {Container} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import {useKeyboard} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {ScrollView} from 'react-native';

type VisitPageProps = {
  title: string;
  leaveText?: string;
  actionText: string;
  onAction: () => void;
  children: ReactNode;
};

const ROOM_BELOW = 120;

/** A visit's form, with room below to scroll the remark above the keyboard. */
export function VisitPage({title, leaveText = '取消', actionText, onAction, children}: VisitPageProps) {
  const {navigatePrev} = usePageNavigation<'ka'>();
  const {keyboardHeight} = useKeyboard();
  return (
    <Container
      useHeader
      headerProps={{
        title,
        leftNode: [{text: leaveText, handler: () => navigatePrev()}],
        rightNode: [{text: actionText, handler: onAction}],
      }}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{paddingBottom: ROOM_BELOW + keyboardHeight}}
      >
        {children}
      </ScrollView>
    </Container>
  );
}
