import type { SpecialEvent } from '#/api/sessionApi';
import { dateParser } from '#/utils/dates';

const endings: Record<number, string> = {
  1: 'st',
  2: 'nd',
  3: 'rd',
  21: 'st',
  22: 'nd',
  23: 'rd',
  31: 'st',
};

/** "1st Apr", or "-" for an unknown day. */
function dayOfEvent(value: string) {
  const [day, month] = dateParser(value, 'D MMM').split(' ');
  return month ? `${day}${endings[Number(day)] ?? 'th'} ${month}` : day;
}

/** "20:00" as "08:00 pm" */
const timeOfDay = (time?: string) =>
  dateParser(time && `2000-01-01 ${time}`, 'hh:mm A').toLowerCase();

/** Returns the values that the texts of the event need. */
export function eventTerms(event: SpecialEvent) {
  const { dataValue, startDate, endDate, overwriteTimeEnd } = event;
  return {
    amount: `${Math.trunc(Math.trunc(Number(dataValue)) / 1024)} GB`,
    Sdate: dayOfEvent(startDate),
    Edate: overwriteTimeEnd?.status ? overwriteTimeEnd.text : dayOfEvent(endDate),
    STime: timeOfDay(event.validTimeStart),
    ETime: timeOfDay(event.validTimeEnd),
  };
}
