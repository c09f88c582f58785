import {Container} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import type {ReactNode} from 'react';
import {ScrollView} from 'react-native';

type VisitPageProps = {
  title: string;
  leaveText?: string;
  actionText: string;
  onAction: () => void;
  children: ReactNode;
};

/** A visit's form, with room below to scroll the remark above the keyboard. */
export function VisitPage({title, leaveText = '取消', actionText, onAction, children}: VisitPageProps) {
  const {navigatePrev} = usePageNavigation<'ka'>();
  return (
    <Container
      useHeader
      headerProps={{
        title,
        leftNode: [{text: leaveText, handler: () => navigatePrev()}],
        rightNode: [{text: actionText, handler: onAction}],
      }}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{paddingBottom: 120}}>
        {children}
      </ScrollView>
    </Container>
  );
}
