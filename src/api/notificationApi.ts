import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

export interface AppNotification {
  _id: string;
  title: string;
  message: string;
  /** 1 = promotion, 2 = news, 3 = something to do. */
  notificationType: number;
  /** A record without the field counts as seen. */
  seen?: boolean;
  createdAt: string | number;
}

export interface NotificationService {
  /** A page of the person's notifications, counted from 1, of one type or of all. */
  getAllNotifications(request: {
    queryParams: { page: number; notificationType?: string };
  }): Promise<{ records?: { docs: AppNotification[]; page: number; totalPages: number } }>;
  /** How many of each type the person has not seen. */
  getNotificationCount(): Promise<{ count?: { _id: number | string; count: number }[] }>;
  /** 12010 = marked. */
  markNotificationSeen(request: { id: string }): Promise<ApiAnswer>;
}

export const notificationApi = service<NotificationService>(
  'notification',
  AppConfig.notificationUrl,
);
