import {Divider, LoadingStatus} from 'vantel';

/** For the app's paged lists: `renderFooter={listFooter}`. The kit's own says all but the end. */
export const listFooter = (status: LoadingStatus) =>
  status === LoadingStatus.AllLoaded && (
    <Divider type="text" orientation="center" spacingWidth={24} style={{marginVertical: 18}}>
      我是有底线的
    </Divider>
  );
