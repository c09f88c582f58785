import {CommonWebViewPage} from '@library/common/module/Common/pages/CommonWebView';
import {Container} from '@library/components';
import {useRouteParams} from '@library/core/navigation';
import {ChannelDashBoardCard} from './ChannelDashBoardCard';

/** A data board; else the host's page for web pages, which reads the same parameters. */
export function ChannelWebView() {
  const {dataBoard = false, url} = useRouteParams<'ostrel_biz_app', 'ChannelWebView'>();
  if (!dataBoard) return <CommonWebViewPage />;
  return (
    <Container title="数据看板">
      <ChannelDashBoardCard url={url} style={acrossThePage} />
    </Container>
  );
}

const acrossThePage = {borderRadius: 0};
