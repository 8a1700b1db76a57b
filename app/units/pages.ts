import type { Room } from '../common/pages.ts';

export const units = {
  windows: [
    { page: 'reviewWin', title: { param: 'unitName' } },
    { page: 'mainWin', title: { param: 'unitName' } },
    { page: 'brandPageWin', title: '品牌汇聚' },
    { page: 'eqmlistWin', title: { param: 'deviceTypeName' } },
    { page: 'eqmBrandlistWin', title: { param: 'brand' } },
    {
      page: 'eqmDetailListWin',
      title: { by: 'status', titles: { 0: { param: 'brand' }, 1: { param: 'deviceTypeName' } } },
    },
    { page: 'eqmDetailsWin', title: { param: 'deviceTypeName' } },
    { page: 'eqmdetailpageWin', title: { param: 'deviceName' } },
    { page: 'eqmHisDetailpageWin', title: '设备历史数据' },
    { page: 'eqmDurationWin', title: '设备异常数据' },
  ],
  pages: {
    reviewFrm: 'UnitMenu',
    mainFrm: { component: 'CatalogueList', props: { name: 'mainFrm' } },
    main: { component: 'CatalogueList', props: { name: 'main' } },
    freeMainFrm: { component: 'CatalogueList', props: { name: 'freeMainFrm' } },
    eqmBrandlistFrm: { component: 'CatalogueList', props: { name: 'eqmBrandlistFrm' } },
    usingEncoding: 'LastMessage',
    brandPageFrm: 'BrandGallery',
    eqmlistFrm: { component: 'HardwareList', props: { name: 'eqmlistFrm' } },
    eqmDetailListFrm: 'DeviceList',
    eqmDetailsFrm: 'DeviceDetails',
    eqmdetailpageFrm: 'DeviceHeartbeat',
    newadd: 'HeartbeatLookup',
    eqmHisDetailpageFrm: { component: 'HardwareList', props: { name: 'eqmHisDetailpageFrm' } },
    eqmDurationFrm: { component: 'HardwareList', props: { name: 'eqmDurationFrm' } },
  },
} as const satisfies Room;
