/*
 * Declares the windows and pages for units, their device types, brands, devices and device
 * histories. Pages that differ only in their data share `CatalogueList` or `HardwareList` and pass
 * their own name to pick an entry. Those names are typed by the keys of the two tables, so a
 * renamed entry fails to compile here.
 */
import type { Room } from '../common/pages.ts';
import type { catalogues } from './catalogues.ts';
import type { hardwareLists } from './hardwareLists.ts';

/** All types or brands at once, as the page of this name offers them. */
const catalogue = (name: keyof typeof catalogues) => ({
  component: 'CatalogueList',
  props: { name },
});
/** A list that grows, as the page of this name has it. */
const hardware = (name: keyof typeof hardwareLists) => ({
  component: 'HardwareList',
  props: { name },
});

/**
 * A title is fixed, or taken from a parameter of the window. That of `eqmDetailListWin` depends on
 * `status`: 0, sent from the brands of a type, shows the brand; 1, sent from the types of a brand,
 * shows the type.
 */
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
    mainFrm: catalogue('mainFrm'),
    main: catalogue('main'),
    freeMainFrm: catalogue('freeMainFrm'),
    eqmBrandlistFrm: catalogue('eqmBrandlistFrm'),
    usingEncoding: 'LastMessage',
    brandPageFrm: 'BrandGallery',
    eqmlistFrm: hardware('eqmlistFrm'),
    eqmDetailListFrm: 'DeviceList',
    eqmDetailsFrm: 'DeviceDetails',
    eqmdetailpageFrm: 'DeviceHeartbeat',
    newadd: 'HeartbeatLookup',
    eqmHisDetailpageFrm: hardware('eqmHisDetailpageFrm'),
    eqmDurationFrm: hardware('eqmDurationFrm'),
  },
} as const satisfies Room;
