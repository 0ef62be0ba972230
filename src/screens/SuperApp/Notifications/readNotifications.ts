import { type AppNotification, notificationApi } from '#/api/notificationApi';

/** Reads a page of the user's notifications: those of one type, or all. */
export async function readNotifications(page: number, notificationType?: string) {
  const type = notificationType && { notificationType };
  const { records } = await notificationApi.getAllNotifications({ queryParams: { page, ...type } });
  const rows: AppNotification[] = records?.docs ?? [];
  return { rows, more: page < Number(records?.totalPages) };
}
