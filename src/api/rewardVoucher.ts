/** What a reward may be attached to: its picture and its words then stand for the reward's own. */
export interface ModelItem {
  model_type?: string | number;
  model_id?: string | number;
  /** "31-12-2024 23:59:59" */
  model?: { desc?: string; end_date?: string };
  media?: { thumb?: string };
}

/** A voucher that the operator has given to somebody, or that points were spent on. */
export interface RewardVoucher extends ModelItem {
  idvoucher: string;
  idmerchant: string;
  merchantname?: string;
  merchantLogo?: string;
  /** What it is worth, or the prize's name. */
  voucherValue?: string;
  /** "NAN" a promo code, "PHYSICAL" a prize that is delivered, none a plain serial, else a barcode. */
  barcodeType?: string;
  /** Its code, once it is claimed. */
  serial?: string;
  /** "NONTARVO": it is shown at the merchant's. */
  rewardType?: string;
  /** An unredeemed one can be used in the app with 1, 11, 101 and 111 only. */
  allowchannel?: string;
  /** DD-MM-YYYY, as the next. */
  expired?: string;
  /** Missing until it is redeemed. */
  redeem?: string;
  /** For whom it may be redeemed: "No" or none the selected line, "LINEMGT" an own line, else any. */
  transfertoown?: string;
  /** "No" or none: it can't be passed on. */
  transferable?: string;
}
