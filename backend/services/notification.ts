/*
 * Answers a person's requests about notifications from the rows that `listOf` gives for that
 * person. Listing and counting both filter those rows, while marking one as seen changes the row
 * itself.
 */
import type { NotificationService } from '#/api/notificationApi';
import { notificationsFor } from '../data/notifications';
import { paginate, perPerson } from '../lists';
import type { Implementation } from '../service';

const listOf = perPerson(notificationsFor);

export const notificationService: Implementation<NotificationService> = {
  getAllNotifications({ person }, { queryParams }) {
    const { page, notificationType: type } = queryParams;
    // A missing or empty type keeps the rows of all types.
    const rows = listOf(person).filter((row) => !type || row.notificationType === Number(type));
    return { records: paginate(rows, page) };
  },

  getNotificationCount({ person }) {
    const unseen = listOf(person).filter((row) => !row.seen);
    const count = (type: number) => unseen.filter((row) => row.notificationType === type).length;
    // A type without unseen rows still appears, with a count of 0.
    return { count: [1, 2, 3].map((type) => ({ _id: type, count: count(type) })) };
  },

  markNotificationSeen({ person }, { id }) {
    const row = listOf(person).find(({ _id }) => _id === id);
    if (!row) return { message: 12011 };
    row.seen = true;
    return { message: 12010 };
  },
};
