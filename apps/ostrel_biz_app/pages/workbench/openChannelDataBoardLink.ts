import appEventBus from '@library/core/eventBus';

/** Opens a web page of the workbench. Data boards get the session, unless their address has one already. */
export function openChannelDataBoardLink(link: string, dataBoard = false, title = '') {
  const needsSession = dataBoard && !link.includes('zorn_token');
  appEventBus.appNavigate({
    appKey: 'ostrel_app',
    routeName: 'OstrelCommonWebViewPage',
    params: {
      url: link.trim(),
      title,
      ...(dataBoard && {isOfToday: true}),
      ...(needsSession && {urlWithTokenSuffix: true, urlSuffixParams: {part_embed: true}}),
    },
  });
}
