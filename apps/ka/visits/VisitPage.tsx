import type {ReactNode} from 'react';
import {FormPage} from '../components/form/FormPage';

type VisitPageProps = {
  title: string;
  leaveText?: string;
  actionText: string;
  onAction: () => void;
  children: ReactNode;
};

export const VisitPage = ({leaveText = '取消', actionText, onAction, ...page}: VisitPageProps) => (
  <FormPage {...page} leaveText={leaveText} action={{text: actionText, handler: onAction}} />
);
