import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {Linking} from 'react-native';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {answersTo} from '../../../api/answers.sample';
import {attachmentApi} from '../../../projects/api';
import {ProjectAttachments} from './ProjectAttachments';

it('opens the document of a project that was pressed', async () => {
  const documents = [
    {id: 1, projectResultName: '方案', href: 'https://pages.example/plan'},
    {id: 2, projectResultName: '规则', href: 'https://pages.example/rules'},
  ];
  const load = answersTo(attachmentApi.getAttachmentList).mockResolvedValue(documents);
  vi.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined as never);
  render(<ProjectAttachments projectId={9001} useCard={false} />, {wrapper: Provider});
  fireEvent.click(await screen.findByText('规则'));
  await waitFor(() => expect(open).toHaveBeenCalledExactlyOnceWith('https://pages.example/rules'));
  expect(load).toHaveBeenCalledWith({projectId: 9001});
});
