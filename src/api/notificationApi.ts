import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

export interface AppNotification {
  _id: string;
  title: string;
  message: string;
  /** 1 = promotion, 2 = news, 3 = a task for the user. */
  notificationType: number;
  /** A missing field means seen. */
  seen?: boolean;
  createdAt: string | number;
}

export interface NotificationService {
  /** A page of the user's notifications, counted from 1. Has one type or all. */
  getAllNotifications(request: {
    queryParams: { page: number; notificationType?: string };
  }): Promise<{ records?: { docs: AppNotification[]; page: number; totalPages: number } }>;
  /** The number of notifications of each type that the user has not seen. */
  getNotificationCount(): Promise<{ count?: { _id: number | string; count: number }[] }>;
  /** 12010 = marked. */
  markNotificationSeen(request: { id: string }): Promise<ApiAnswer>;
}

export const notificationApi = service<NotificationService>(
  'notification',
  AppConfig.notificationUrl,
);
