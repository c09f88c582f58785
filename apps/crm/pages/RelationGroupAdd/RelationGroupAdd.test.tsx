import {ImagePicker} from '@library/common/nativeServices';
import appEventBus from '@library/core/eventBus';
import {startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, screen} from '@testing-library/react';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {customers, gateway} from '../../api/backends';
import {settings} from '../../settings';
import {store} from '../../store';
import {RelationGroupAdd} from './RelationGroupAdd';

const press = (text: string) => act(async () => fireEvent.click(screen.getByText(text)));

it('says what a group still needs', async () => {
  vi.spyOn(customers, 'send').mockResolvedValue({data: []} as never);
  const onChosen = vi.fn();
  const {next} = startHost({Start: () => null, RelationGroupAdd}, store);
  await next('RelationGroupAdd', {customer_name: '晨曦日用', relationGroup: {}, onChosen});
  const told = vi.spyOn(Toast, 'info').mockReturnValue(0);
  await press('确定');
  await press('新建一个客户关联组');
  await press('确定');
  fireEvent.change(screen.getByPlaceholderText('请输入关联组名称'), {target: {value: '晨曦关联组'}});
  await press('确定');
  const faults = ['请选择关联组', '请输入关联组名称', '请选择关联类型'];
  expect(told.mock.calls).toEqual(faults.map(content => [{content, duration: 1500}]));
  expect(onChosen).not.toHaveBeenCalled();
});

it("hands back the chosen group with the report's present customer, and with what was added", async () => {
  vi.spyOn(customers, 'send').mockResolvedValue({
    data: [
      {key: 1, value: '同集团'},
      {key: 2, value: '代理关系'},
    ],
  } as never);
  let finish = (_answer: object) => {};
  vi.spyOn(gateway, 'send').mockReturnValue(new Promise(resolve => (finish = resolve as never)));
  const picture = {path: '/cache/a.jpg', filename: 'a.jpg', mime: 'image/jpeg', size: 1000};
  vi.spyOn(ImagePicker, 'openPicker').mockResolvedValueOnce(picture as never);
  const goTo = vi.spyOn(appEventBus, 'gotoWebView').mockReturnValue(undefined);

  const relation_group_info = {relation_group_id: 8803, relation_group_name: '美妆关联组'};
  const other = {
    customer_id: 60004,
    customer_name: '美妆客户04',
    customer_type: '效果直客',
    sale_name: '王芳',
    department_name: '美妆组',
    relation_type: 2,
  };
  const before = {isCurrent: true, customer_name: '晨曦护肤', customer_type: '代理商', relation_type: 1};
  const relationGroup = {relation_group_info, relation_customer_infos: [before, other]};
  const onChosen = vi.fn();
  const {next} = startHost({Start: () => null, RelationGroupAdd}, store);
  const reported = {customer_id: 60101, customer_name: '晨曦日用', customer_type_name: '品牌直客'};
  await next('RelationGroupAdd', {...reported, relationGroup, onChosen});

  await press('加入关联组');
  expect(document.body.textContent).toContain(
    '关联组名称*美妆关联组' +
      '客户编号：60101当前客户客户名称：晨曦日用客户类型：品牌直客销售：--销售团队：--关联类型：同集团' +
      '客户编号：60004客户名称：美妆客户04客户类型：效果直客销售：王芳销售团队：美妆组关联类型：代理关系',
  );
  await press('附件上传说明');
  expect(goTo.mock.calls).toEqual([[{url: settings.attachmentGuide, title: '附件上传说明'}]]);

  fireEvent.change(screen.getByPlaceholderText('请输入备注'), {target: {value: '同一品牌'}});
  await press('添加图片');
  await press('从相册导入');
  await press('确定');
  await screen.findByText('图片上传中，请稍后');
  expect(onChosen).not.toHaveBeenCalled();
  await act(async () => finish({data: {brume_id: 'a7'}}));
  await press('确定');
  expect(onChosen.mock.calls).toEqual([
    [
      {
        relation_group_info,
        relation_customer_infos: [
          {
            isCurrent: true,
            customer_id: 60101,
            customer_name: '晨曦日用',
            customer_type: '品牌直客',
            relation_type: 1,
          },
          other,
        ],
        comment: '同一品牌',
        attachments: [{uri: '/cache/a.jpg', fileName: 'a.jpg', brume_id: 'a7'}],
      },
    ],
  ]);
});
