pragma Singleton
import QtQuick

// What each kind of notification says about itself: the key of its text, its symbol and colour, and what it belongs to.
QtObject {
    readonly property var kinds: ({
        artworkLiked: ["notifArtworkLiked", "favorite", "#E91E63", "notifCategoryArtwork"],
        artworkCommented: ["notifArtworkCommented", "chat_bubble", "#2196F3", "notifCategoryArtwork"],
        artworkFavorited: ["notifArtworkFavorited", "bookmark", "#FF9800", "notifCategoryArtwork"],
        artworkReviewPassed: ["notifArtworkReviewPassed", "check_circle", "#4CAF50", "notifCategoryArtwork"],
        artworkReviewRejected: ["notifArtworkReviewRejected", "cancel", "#F44336", "notifCategoryArtwork"],
        artworkTakenDown: ["notifArtworkTakenDown", "remove_circle", "#795548", "notifCategoryArtwork"],
        artworkMilestone: ["notifArtworkMilestone", "emoji_events", "#FFD600", "notifCategoryArtwork"],
        artworkRecommended: ["notifArtworkRecommended", "star", "#AB47BC", "notifCategoryArtwork"],
        artworkTipped: ["notifArtworkTipped", "card_giftcard", "#E6A817", "notifCategoryCredit"],
        commentReplied: ["notifCommentReplied", "reply", "#2196F3", "notifCategoryComment"],
        commentLiked: ["notifCommentLiked", "thumb_up", "#E91E63", "notifCategoryComment"],
        commentMentioned: ["notifCommentMentioned", "alternate_email", "#00BCD4", "notifCategoryComment"],
        topicLiked: ["notifTopicLiked", "favorite", "#E91E63", "notifCategoryTopic"],
        topicFollowed: ["notifTopicFollowed", "group", "#9C27B0", "notifCategoryTopic"],
        topicReviewPassed: ["notifTopicReviewPassed", "check_circle", "#4CAF50", "notifCategoryTopic"],
        topicReviewRejected: ["notifTopicReviewRejected", "cancel", "#F44336", "notifCategoryTopic"],
        topicCommented: ["notifTopicCommented", "chat_bubble", "#2196F3", "notifCategoryTopic"],
        userFollowed: ["notifUserFollowed", "person_add", "#00BCD4", "notifCategoryUser"],
        userMilestone: ["notifUserMilestone", "emoji_events", "#FFD600", "notifCategoryUser"],
        titleUnlocked: ["notifTitleUnlocked", "military_tech", "#FF9800", "notifCategoryUser"],
        levelUp: ["notifLevelUp", "trending_up", "#4CAF50", "notifCategoryUser"],
        creditsEarned: ["notifCreditsEarned", "savings", "#2DBE7F", "notifCategoryCredit"],
        homeworkSubmitted: ["notifHomeworkSubmitted", "photo_camera", "#E06D53", "notifCategoryArtwork"],
        homeworkLiked: ["notifHomeworkLiked", "favorite", "#E91E63", "notifCategoryArtwork"],
        homeworkFeatured: ["notifHomeworkFeatured", "star", "#FFB300", "notifCategoryArtwork"],
        homeworkReviewPassed: ["notifHomeworkReviewPassed", "check_circle", "#4CAF50", "notifCategoryArtwork"],
        homeworkReviewRejected: ["notifHomeworkReviewRejected", "cancel", "#F44336", "notifCategoryArtwork"],
        suggestionApproved: ["notifSuggestionApproved", "lightbulb", "#F9A825", "notifCategorySuggestion"],
        suggestionStatus: ["notifSuggestionStatus", "track_changes", "#4D96FF", "notifCategorySuggestion"],
        suggestionReply: ["notifSuggestionReply", "campaign", "#7C4DFF", "notifCategorySuggestion"],
        systemNotice: ["notifSystemNotice", "notifications", "#607D8B", "notifCategorySystem"]
    })
    readonly property var likes: ["artworkLiked", "commentLiked", "topicLiked", "artworkFavorited"]
    readonly property var comments: ["artworkCommented", "commentReplied", "commentMentioned", "topicCommented"]
    // Those that nobody but the server sends.
    readonly property var notices: [
        "systemNotice", "creditsEarned", "levelUp", "titleUnlocked", "userMilestone", "artworkMilestone",
        "artworkReviewPassed", "artworkReviewRejected", "artworkTakenDown", "artworkRecommended", "topicReviewPassed",
        "topicReviewRejected", "homeworkReviewPassed", "homeworkReviewRejected", "suggestionApproved",
        "suggestionStatus", "suggestionReply"]

    function textKey(type: string): string { return kinds[type][0] }
    // Of what somebody has done, on the button that likes back.
    function likeKey(type: string): string {
        return ({commentLiked: "notifLikedYourComment", artworkFavorited: "notifFavoritedYou"})[type] ?? "notifLikedYou"
    }
    function symbol(type: string): string { return kinds[type][1] }
    function tone(type: string): color { return kinds[type][2] }
    function categoryKey(type: string): string { return kinds[type][3] }

    // How many lines of its text a list shows. What the server tells stands nowhere else.
    function mostLines(type: string): int { return notices.includes(type) ? 12 : comments.includes(type) ? 4 : 2 }

    // The key of what stands for the sender when there is no name.
    function namelessKey(notification: var): string {
        if (notification.type === "artworkTipped" && !notification.sender)
            return "commentAnonymousUser"
        return notices.includes(notification.type) ? "appTitle" : "notifDeletedUser"
    }
}
