import type * as layerWeb from '#/components/dialogs/Layer.web';
import type * as iconWeb from '#/components/pictures/Icon.web';
import type * as closeSpotWeb from '#/platform/closeSpot.web';
import type * as contactsWeb from '#/platform/contacts.web';
import type * as credentialStoreWeb from '#/platform/credentialStore.web';
import type * as faceMatchWeb from '#/platform/faceMatch.web';
import type * as filePartWeb from '#/platform/filePart.web';
import type * as filesWeb from '#/platform/files.web';
import type * as fontsIos from '#/platform/fonts.ios';
import type * as fontsWeb from '#/platform/fonts.web';
import type * as linksWeb from '#/platform/links.web';
import type * as networkWeb from '#/platform/network.web';
import type * as photoLibraryWeb from '#/platform/photoLibrary.web';
import type * as pushWeb from '#/platform/push.web';
import type * as restartWeb from '#/platform/restart.web';
import type * as returnPageWeb from '#/platform/returnPage.web';
import type * as shareWeb from '#/platform/share.web';
import type * as signInProvidersWeb from '#/platform/signInProviders.web';
import type * as signInWindowWeb from '#/platform/signInWindow.web';
import type * as standInAddressWeb from '#/platform/standInAddress.web';
import type * as webFrameWeb from '#/platform/WebFrame.web';
import type * as navigatorsWeb from './navigation/navigators.web';

/*
 * Compares the files of each platform: this does not compile when one of them lacks a function.
 * `PullToRefresh` and `AboveKeyboard` are missing, because one of their two files exports a class.
 */
type Fits<Own, Other extends Own> = Other;

export type Twins = [
  Fits<typeof import('#/components/dialogs/Layer'), typeof layerWeb>,
  Fits<typeof import('#/components/pictures/Icon'), typeof iconWeb>,
  Fits<typeof import('#/platform/closeSpot'), typeof closeSpotWeb>,
  Fits<typeof import('#/platform/contacts'), typeof contactsWeb>,
  Fits<typeof import('#/platform/credentialStore'), typeof credentialStoreWeb>,
  Fits<typeof import('#/platform/faceMatch'), typeof faceMatchWeb>,
  Fits<typeof import('#/platform/filePart'), typeof filePartWeb>,
  Fits<typeof import('#/platform/files'), typeof filesWeb>,
  Fits<typeof import('#/platform/fonts'), typeof fontsIos>,
  Fits<typeof import('#/platform/fonts'), typeof fontsWeb>,
  Fits<typeof import('#/platform/links'), typeof linksWeb>,
  Fits<typeof import('#/platform/network'), typeof networkWeb>,
  Fits<typeof import('#/platform/photoLibrary'), typeof photoLibraryWeb>,
  Fits<typeof import('#/platform/push'), typeof pushWeb>,
  Fits<typeof import('#/platform/restart'), typeof restartWeb>,
  Fits<typeof import('#/platform/returnPage'), typeof returnPageWeb>,
  Fits<typeof import('#/platform/share'), typeof shareWeb>,
  Fits<typeof import('#/platform/signInWindow'), typeof signInWindowWeb>,
  Fits<typeof import('#/platform/signInProviders'), typeof signInProvidersWeb>,
  Fits<typeof import('#/platform/standInAddress'), typeof standInAddressWeb>,
  Fits<typeof import('#/platform/WebFrame'), typeof webFrameWeb>,
  Fits<typeof import('./navigation/navigators'), typeof navigatorsWeb>,
];
