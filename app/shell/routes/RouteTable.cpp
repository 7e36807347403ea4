#include "RouteTable.h"

// An absent number reaches the view as undefined.
static QVariant optional(std::optional<qint64> number) { return number ? QVariant(*number) : QVariant(); }

static QVariantMap artwork(const RouteValues &at) { return {{"artworkId", at.requiredInteger("artworkId")}}; }

static QVariantMap artworkDetail(const RouteValues &at)
{
    const QString tab = at.text("tab");
    return {{"artworkId", at.requiredInteger("artworkId")},
            {"summary", at.attached()},
            {"highlightCommentId", optional(at.integer("highlightCommentId"))},
            {"rootCommentId", optional(at.integer("rootCommentId"))},
            {"highlightHomeworkId", optional(at.integer("highlightHomeworkId"))},
            {"initialTab",
             tab == "coloring"  ? 1
                 : tab == "tip" ? 2
                                : 0}};
}

static QVariantMap homeworkSubmit(const RouteValues &at)
{
    return {{"artworkId", at.requiredInteger("artworkId")},
            {"taskId", at.text("taskId")},
            {"artworkTitle", at.text("title")},
            {"authorName", at.text("author")}};
}

static QVariantMap topicDetail(const RouteValues &at)
{
    return {{"topicId", at.requiredInteger("topicId")},
            {"topic", at.attached()},
            {"highlightCommentId", optional(at.integer("highlightCommentId"))},
            {"rootCommentId", optional(at.integer("rootCommentId"))}};
}

static QVariantMap user(const RouteValues &at)
{
    return {{"publicId", at.requiredInteger("publicId")}, {"albumId", optional(at.integer("albumId"))}};
}

static auto followList(int kind)
{
    return [kind](const RouteValues &at) {
        return QVariantMap{{"publicId", at.requiredInteger("publicId")}, {"listKind", kind}};
    };
}

static QVariantMap collectionDetail(const RouteValues &at)
{
    return {{"collectionId", at.requiredInteger("collectionId")},
            {"title", at.text("title")},
            {"isPublic", at.text("public") == "1"}};
}

static QVariantMap album(const RouteValues &at) { return {{"albumId", at.requiredInteger("albumId")}}; }

static QVariantMap paletteList(const RouteValues &at) { return {{"managerMode", at.text("managerMode") == "1"}}; }

static QVariantMap paletteDetail(const RouteValues &at)
{
    return {{"paletteId", at.requiredInteger("paletteId")}, {"palette", at.attached()}};
}

static QVariantMap editorDocument(const RouteValues &at)
{
    QVariantMap values{
        {"docId", at.text("docId")}, {"document", at.attached()}, {"artworkId", optional(at.integer("artworkId"))}};
    if (at.text("hasChosenBeads") == "true")
        values["hasChosenBeads"] = true;
    if (const QString mode = at.text("mode"); !mode.isEmpty()) // else the one that the user took last
        values["openMode"] = mode == "basic" ? "basic" : "advanced";
    return values;
}

static QVariantMap optionalArtwork(const RouteValues &at) { return {{"artworkId", optional(at.integer("artworkId"))}}; }

static QVariantMap coloringWorkspace(const RouteValues &at)
{
    return {{"artworkId", at.requiredInteger("artworkId")}, {"again", at.text("again") == "true"}};
}

/// A page of the console, which opens for administrators only. See routeRedirect.
static Route administration(const QString &path, const QString &name, const QString &titleKey, const QString &page,
                            std::function<QVariantMap(const RouteValues &)> properties = {})
{
    return {"/administration" + path, name, titleKey, "Tessellane.Console/ConsoleFrame", [=](const RouteValues &at) {
                return QVariantMap{{"page", page}, {"values", properties ? properties(at) : QVariantMap()}};
            }};
}

QList<Route> sectionRoutes()
{
    return {
        {"/home", "home", "tabHome", "Tessellane.Shell/HomeRoutePage"},
        {"/projects", "projects", "tabAssets", "Tessellane.Shell/ProjectsRoutePage"},
        {"/bead-tasks", "beadTasks", "beadTaskTitle", "Tessellane.Shell/BeadTasksRoutePage"},
        {"/beads", "beadInventory", "beadInventoryTitle", "Tessellane.Shell/BeadInventoryRoutePage"},
        {"/profile", "profile", "profileTitle", "Tessellane.Shell/ProfileRoutePage"},
        {"/settings", "settings", "settingsTitle", "Tessellane.Shell/SettingsRoutePage"},
    };
}

QList<Route> pageRoutes()
{
    // The first route that fits a path serves it: "/topics/create" stands before "/topics/:topicId".
    return {
        {"/login", "login", "authLogin", "Tessellane.Account/SignInPage"},
        {"/register", "register", "authRegister", "Tessellane.Account/SignUpPage",
         [](const RouteValues &at) {
             return QVariantMap{{"inviteCode", at.text("inviteCode")}};
         }},
        {"/create-canvas", "createCanvas", "createCanvasTitle", "Tessellane.Creation/NewCanvasPage",
         [](const RouteValues &at) {
             return QVariantMap{{"folder", at.text("folder")}};
         }},
        {"/projects/backup", "documentBackup", "backupPageTitle", "Tessellane.Backup/BackupPage"},
        {"/projects/trash", "syncTrash", "syncTrashTitle", "Tessellane.Sync/CloudTrashPage"},
        {"/settings/shortcuts", "shortcutSettings", "shortcutPageTitle", "Tessellane.Settings/ShortcutPage",
         [](const RouteValues &at) {
             return QVariantMap{{"offered", at.attached()}};
         }},
        {"/notifications", "notifications", "notifTitle", "Tessellane.Forum/NotificationsPage"},
        {"/profile/edit", "profileEdit", "profileEdit", "Tessellane.Account/ProfileEditPage"},
        {"/profile/page", "profileStandalone", "profileTitle", "Tessellane.People/ProfilePage"},
        {"/profile/title", "profileTitle", "profileUserTitle", "Tessellane.Account/TitlesPage"},
        {"/profile/history", "profileHistory", "profileBrowseHistory", "Tessellane.Publishing/HistoryPage"},
        {"/suggestion/submit", "suggestionSubmit", "suggestionSubmitTitle", "Tessellane.Forum/SuggestionFormPage"},
        {"/suggestion/:id", "suggestionDetail", "suggestionDetailTitle", "Tessellane.Forum/SuggestionPage",
         [](const RouteValues &at) {
             return QVariantMap{{"suggestionId", at.integer("id").value_or(0)}};
         }},
        {"/suggestion", "suggestion", "suggestionTitle", "Tessellane.Forum/SuggestionBoardPage"},
        {"/profile/credits", "profileCredits", "creditTitle", "Tessellane.People/CreditsPage"},
        {"/tasks", "taskCenter", "taskCenterTitle", "Tessellane.People/TaskCenterPage"},
        {"/profile/invite", "profileInvite", "inviteSidebarEntry", "Tessellane.People/InvitationPage"},
        {"/profile/deactivate", "profileDeactivate", "deleteAccountTitle", "Tessellane.Account/DeleteAccountPage"},
        {"/profile/blocked-list", "blockedList", "blockedListTitle", "Tessellane.People/BlockedListPage"},
        {"/tools/voziruro/history", "voziruroHistory", "voziruroHistoryTitle", "Tessellane.Ai/AiJobHistoryPage",
         [](const RouteValues &at) {
             return QVariantMap{{"picking", at.attached() == QVariant(true)}};
         }},
        {"/announcements", "announcements", "announcementListTitle", "Tessellane.Settings/AnnouncementsPage"},
        {"/about", "about", "aboutUs", "Tessellane.Settings/AboutPage"},
        {"/topics", "topics", "topicListTitle", "Tessellane.Forum/TopicsPage"},
        {"/topics/create", "topicCreate", "topicCreateTitle", "Tessellane.Forum/TopicFormPage"},
        {"/topics/:topicId", "topicDetail", "topicDetailTitle", "Tessellane.Forum/TopicDetailPage", topicDetail},
        {"/artworks/:artworkId", "artworkDetail", "artworkDetailTitle", "Tessellane.Artwork/ArtworkDetailPage",
         artworkDetail},
        {"/artworks/:artworkId/homework", "homeworkSubmit", "homeworkSubmitAction",
         "Tessellane.Artwork/HomeworkFormPage", homeworkSubmit},
        {"/artworks/:artworkId/history", "artworkVersionHistory", "versionHistoryTitle",
         "Tessellane.Publishing/VersionHistoryPage", artwork},
        {"/users/:publicId", "userHome", "userHomepageTitle", "Tessellane.People/UserHomePage", user},
        {"/users/:publicId/followers", "userFollowers", "profileFans", "Tessellane.People/FollowListPage",
         followList(0)},
        {"/users/:publicId/following", "userFollowing", "myInteractionsTabFollowing",
         "Tessellane.People/FollowListPage", followList(1)},
        {"/collections/:collectionId", "collectionDetail", "collectionManageTitle",
         "Tessellane.Publishing/CollectionPage", collectionDetail},
        {"/albums", "myAlbums", "myAlbumsTitle", "Tessellane.Publishing/MyAlbumsPage"},
        {"/albums/form", "albumForm", "albumFormTitleEdit", "Tessellane.Publishing/AlbumFormPage",
         [](const RouteValues &at) {
             return QVariantMap{{"album", at.attached()}};
         }},
        {"/albums/:albumId", "albumDetail", "albumManageTitle", "Tessellane.Publishing/AlbumPage", album},
        {"/albums/:albumId/works", "albumWorks", "albumManageTitle", "Tessellane.Publishing/AlbumWorksPage", album},
        {"/tags/:tag", "tagArtwork", "tagArtworkTitle", "Tessellane.Home/TagArtworkPage",
         [](const RouteValues &at) {
             return QVariantMap{{"tag", at.text("tag")}};
         }},
        {"/motifs", "motifAtlas", "motifAtlasTitle", "Tessellane.Gallery/MotifAtlasPage"},
        {"/palettes", "palettePlaza", "paletteTitle", "Tessellane.Palettes/PalettePlazaPage", paletteList},
        {"/palettes/shared", "paletteShared", "paletteMyShares", "Tessellane.Palettes/MySharedPalettesPage",
         paletteList},
        {"/palettes/:paletteId", "paletteDetail", "paletteDetailTitle", "Tessellane.Palettes/PaletteDetailPage",
         paletteDetail},
        {"/bead-tasks/new/:docId", "beadTaskCreate", "beadTaskCreate", "Tessellane.Tasks/NewTaskPage",
         [](const RouteValues &at) {
             return QVariantMap{{"docId", at.text("docId")}, {"document", at.attached()}};
         }},
        {"/tools/beads", "toolBeads", "beadViewerTitle", "Tessellane.Tasks/BeadViewerPage",
         [](const RouteValues &at) {
             return QVariantMap{
                 {"taskId", at.text("taskId")}, {"docId", at.text("docId")}, {"document", at.attached()}};
         }},
        {"/tools/beads/:artworkId", "toolBeadsArtwork", "beadViewerTitle", "Tessellane.Tasks/BeadViewerPage",
         optionalArtwork},
        {"/editor/doc/:docId", "editorDocument", "editorTitle", "Tessellane.Editor/EditorPage", editorDocument},
        {"/export/:group", "export", "exportImageTitle", "Tessellane.Exports/ExportPreviewPage",
         [](const RouteValues &at) {
             return QVariantMap{{"document", at.attached()}, {"group", at.text("group")}};
         }},
        {"/publish/:docId", "publish", "publishTitle", "Tessellane.Publishing/PublishPage",
         [](const RouteValues &at) {
             return QVariantMap{{"docId", at.text("docId")}};
         }},
        {"/coloring", "coloringHome", "coloringTitle", "Tessellane.Coloring/ColoringHomePage"},
        {"/coloring/:artworkId/workspace", "coloringWorkspace", "coloringTitle", "Tessellane.Coloring/ColoringPage",
         coloringWorkspace, "coloringHome"},
        {"/coloring/:artworkId/completion", "coloringCompletion", "coloringTitle", "Tessellane.Coloring/CompletionPage",
         artwork, "coloringHome"},
        administration("", "administration", "adminHomeTitle", "ConsoleHomePage"),
        administration("/artworks", "artworkManagement", "adminArtworkManagement", "ArtworkReviewPage"),
        administration("/comments", "commentReview", "adminCommentReview", "CommentReviewPage"),
        administration("/announcements", "announcementManagement", "adminAnnouncementManagement",
                       "AnnouncementManagementPage"),
        administration("/versions", "versionManagement", "adminVersionManagement", "VersionManagementPage"),
        administration("/settings", "globalConfiguration", "adminGlobalConfig", "GlobalConfigPage"),
        administration("/credits", "siteCreditLedger", "adminSiteCreditLedger", "SiteCreditLedgerPage"),
        administration("/homework", "homeworkReview", "adminHomeworkReview", "HomeworkReviewPage"),
        administration("/logins", "recentLogins", "adminRecentLogins", "RecentLoginsPage"),
        administration("/notifications", "notificationManagement", "adminNotificationManagement",
                       "NotificationManagementPage"),
        administration("/palettes", "paletteManagement", "adminColorGroupManagement", "PaletteReviewPage"),
        administration("/photos", "realPhotoReview", "adminRealPhotoReview", "PhotoReviewPage"),
        administration("/users", "userManagement", "adminUserManagement", "UserManagementPage"),
        administration("/users/:userUuid", "administrationUser", "adminUserDetailTitle", "UserDetailPage",
                       [](const RouteValues &at) {
                           return QVariantMap{{"userUuid", at.text("userUuid")}};
                       }),
        administration("/titles", "titleManagement", "adminTitleManagement", "TitleManagementPage"),
        administration("/suggestions", "suggestionManagement", "suggestionAdminEntry", "SuggestionReviewPage"),
        administration("/topics", "topicManagement", "adminTopicManagement", "TopicReviewPage"),
        administration("/topics/:topicId/artworks", "topicArtworks", "adminTopicManagement", "TopicArtworksPage",
                       [](const RouteValues &at) {
                           return QVariantMap{{"topicId", at.requiredInteger("topicId")}, {"topic", at.text("topic")}};
                       }),
        administration("/reports", "reportManagement", "adminReportManagement", "ReportManagementPage"),
        administration("/subsidies", "subsidyStatistics", "adminMemberSubsidyManagement", "SubsidyStatisticsPage"),
        administration("/users/:userUuid/credits", "administrationUserCredits", "creditTitle", "UserCreditsPage",
                       [](const RouteValues &at) {
                           return QVariantMap{{"userUuid", at.text("userUuid")}, {"nickname", at.text("nickname")}};
                       }),
    };
}
