pragma Singleton
import QtQuick
import Tessellane.Api

// The pages of the console, each with its tile.
QtObject {
    readonly property var all: [
        {route: "suggestionManagement", key: "suggestionAdminEntry", icon: "lightbulb", tone: "#F9A825",
            count: () => Suggestions.summary.value?.pending ?? 0},
        {route: "recentLogins", key: "adminRecentLogins", icon: "login", tone: "#1E88E5"},
        {route: "siteCreditLedger", key: "adminSiteCreditLedger", icon: "receipt_long", tone: "#FF8F00"},
        {route: "topicManagement", key: "adminTopicManagement", icon: "collections_bookmark", tone: "#7C4DFF"},
        {route: "artworkManagement", key: "adminArtworkManagement", icon: "image", tone: "#00ACC1"},
        {route: "userManagement", key: "adminUserManagement", icon: "groups", tone: "#43A047"},
        {route: "subsidyStatistics", key: "adminMemberSubsidyManagement", icon: "volunteer_activism", tone: "#00897B"},
        {route: "notificationManagement", key: "adminNotificationManagement", icon: "notifications", tone: "#FB8C00"},
        {route: "announcementManagement", key: "adminAnnouncementManagement", icon: "campaign", tone: "#1E88E5"},
        {route: "versionManagement", key: "adminVersionManagement", icon: "system_update", tone: "#00897B"},
        {route: "globalConfiguration", key: "adminGlobalConfig", icon: "tune", tone: "#546E7A"},
        {route: "titleManagement", key: "adminTitleManagement", icon: "emoji_events", tone: "#FF9800"},
        {route: "commentReview", key: "adminCommentReview", icon: "rate_review", tone: "#E91E63"},
        {route: "homeworkReview", key: "adminHomeworkReview", icon: "photo_library", tone: "#E06D53"},
        {route: "realPhotoReview", key: "adminRealPhotoReview", icon: "photo_camera", tone: "#7B5EA7"},
        {route: "reportManagement", key: "adminReportManagement", icon: "flag", tone: "#D32F2F"},
        {route: "paletteManagement", key: "adminColorGroupManagement", icon: "palette", tone: "#D81B60"}
    ]
}
