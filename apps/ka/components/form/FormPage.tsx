import {Container} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import {useKeyboard} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {ScrollView} from 'react-native';
import type {HeaderNode} from 'vantel';

export type FormPageProps = {
  title: string;
  /** The text of the way back, in place of the arrow. */
  leaveText?: string;
  action: HeaderNode;
  children: ReactNode;
};

const ROOM_BELOW = 120;

/** A form with its action in the header, and room below to scroll the last field above the keyboard. */
export function FormPage({title, leaveText, action, children}: FormPageProps) {
  const {navigatePrev} = usePageNavigation<'ka'>();
  const {keyboardHeight} = useKeyboard();
  const leave = () => navigatePrev();
  return (
    <Container
      useHeader
      headerProps={{
        title,
        leftNode: [leaveText ? {text: leaveText, handler: leave} : {iconType: 'left', handler: leave}],
        rightNode: [action],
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
