/** A reward may belong to an item. Then the item's picture and text are shown in place of the reward's own. */
export interface ModelItem {
  model_type?: string | number;
  model_id?: string | number;
  /** "31-12-2024 23:59:59" */
  model?: { desc?: string; end_date?: string };
  media?: { thumb?: string };
}

/** A voucher that the user got from the operator or paid with points. */
export interface RewardVoucher extends ModelItem {
  idvoucher: string;
  idmerchant: string;
  merchantname?: string;
  merchantLogo?: string;
  /** The voucher's value, or the name of the prize. */
  voucherValue?: string;
  /** "NAN" = a promo code, "PHYSICAL" = a prize that is delivered, missing = a plain serial, other = a barcode. */
  barcodeType?: string;
  /** The voucher's code, once it is claimed. */
  serial?: string;
  /** "NONTARVO" = the user shows the voucher at the merchant's. */
  rewardType?: string;
  /** Before it is redeemed, a voucher can be used in the app only with 1, 11, 101 and 111. */
  allowchannel?: string;
  /** DD-MM-YYYY, also in the next field. */
  expired?: string;
  /** Missing until it is redeemed. */
  redeem?: string;
  /**
   * The lines that may redeem it: "No" or missing = the selected line, "LINEMGT" = the user's lines, other
   * = any.
   */
  transfertoown?: string;
  /** "No" or missing = it can't be passed on. */
  transferable?: string;
}
