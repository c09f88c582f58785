import {Divider, LoadingStatus} from 'vantel';

/** The end of the app's paged lists: `renderFooter={listFooter}`. All other states are shown by the kit. */
export const listFooter = (status: LoadingStatus) =>
  status === LoadingStatus.AllLoaded && (
    <Divider type="text" orientation="center" spacingWidth={24} style={{marginVertical: 18}}>
      我是有底线的
    </Divider>
  );
