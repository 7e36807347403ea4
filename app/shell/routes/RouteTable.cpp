/*
 * Builds the two lists of routes that tie a path to a name, a view and, where needed, a function
 * that turns the values of a location into properties of that view. Mappings that are long or
 * shared are functions of their own, the short ones stand as lambdas in the list. Helpers make the
 * routes of sections, of the console and the single one. The keys of each map are names that the
 * view expects, so both have to change together. Numbers, texts and attached objects are read in
 * different ways, and a value that may be absent must not be read as a required one.
 */
#include "RouteTable.h"

#include "components/navigation/ViewAddress.h"

// An absent number reaches the view as undefined.
static QVariant optional(std::optional<qint64> number) { return number ? QVariant(*number) : QVariant(); }

/// For a page that takes a text of the location under the same name.
static auto text(const QString &name)
{
    // The name is captured by value, because the route keeps the function long after this call has
    // returned.
    return [name](const RouteValues &at) { return QVariantMap{{name, at.text(name)}}; };
}

// Serves both the version history and the completion of a coloring, whose paths contain
// :artworkId. A route without that part could not use it.
static QVariantMap artwork(const RouteValues &at) { return {{"artworkId", at.requiredInteger("artworkId")}}; }

static QVariantMap artworkDetail(const RouteValues &at)
{
    // Only two names are known: "coloring" opens tab 1 and "tip" tab 2. Any other text, or none,
    // opens tab 0.
    const QString tab = at.text("tab");
    // Only the artwork's number is part of the path. The numbers to highlight are optional, so a
    // plain link to the artwork works without them.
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
    // The title and the author reach the form under longer names than they have in the location.
    // The task is passed on as text, unlike the artwork.
    return {{"artworkId", at.requiredInteger("artworkId")},
            {"taskId", at.text("taskId")},
            {"artworkTitle", at.text("title")},
            {"authorName", at.text("author")}};
}

static QVariantMap topicDetail(const RouteValues &at)
{
    // The same scheme as for an artwork: the number from the path is required, the topic itself
    // comes attached, and the comments to highlight may be missing.
    return {{"topicId", at.requiredInteger("topicId")},
            {"topic", at.attached()},
            {"highlightCommentId", optional(at.integer("highlightCommentId"))},
            {"rootCommentId", optional(at.integer("rootCommentId"))}};
}

static QVariantMap user(const RouteValues &at)
{
    // The path names only the user. An album is an extra that the location may carry.
    return {{"publicId", at.requiredInteger("publicId")}, {"albumId", optional(at.integer("albumId"))}};
}

static auto followList(int kind)
{
    // Followers and following share one view, and the captured number tells them apart: 0 for
    // followers, 1 for following.
    return [kind](const RouteValues &at) {
        return QVariantMap{{"publicId", at.requiredInteger("publicId")}, {"listKind", kind}};
    };
}

static QVariantMap collectionDetail(const RouteValues &at)
{
    // Only "1" counts as public here, so "true" or a missing value gives false. Other flags in
    // this table are compared with "true"; whoever builds a location has to use the spelling of
    // its route.
    return {{"collectionId", at.requiredInteger("collectionId")},
            {"knownTitle", at.text("title")},
            {"isPublic", at.text("public") == "1"}};
}

static QVariantMap album(const RouteValues &at) { return {{"albumId", at.requiredInteger("albumId")}}; }

// Used by the public list of palettes and by the user's own shared ones. Here, too, only "1" turns
// the mode on.
static QVariantMap paletteList(const RouteValues &at) { return {{"managerMode", at.text("managerMode") == "1"}}; }

static QVariantMap paletteDetail(const RouteValues &at)
{
    // The number identifies the palette, while the attached value hands over the palette itself if
    // the opener had it.
    return {{"paletteId", at.requiredInteger("paletteId")}, {"palette", at.attached()}};
}

static QVariantMap editorDocument(const RouteValues &at)
{
    // These three are passed each time, even when nothing is attached or the artwork is missing.
    // The ones below are added only if the location asks for them.
    QVariantMap values{
        {"docId", at.text("docId")}, {"document", at.attached()}, {"artworkId", optional(at.integer("artworkId"))}};
    // Left out unless it is true, so that the view keeps its own initial value instead of being
    // given false.
    if (at.text("hasChosenBeads") == "true")
        values["hasChosenBeads"] = true;
    if (at.text("isInFile") == "true")
        values["isInFile"] = true;
    // "basic" is taken as it is, and every other text that is not empty becomes "advanced". The
    // two words are the same as those offered in QuickSettings::chooseEditor.
    if (const QString mode = at.text("mode"); !mode.isEmpty()) // else the one that the user took last
        values["openMode"] = mode == "basic" ? "basic" : "advanced";
    return values;
}

static QVariantMap beadsOfArtwork(const RouteValues &at)
{
    // The number stands in the path of the route, yet it is read as optional, so the view must
    // cope with an undefined one.
    return {{"artworkId", optional(at.integer("artworkId"))}, {"document", at.attached()}};
}

static QVariantMap coloringWorkspace(const RouteValues &at)
{
    // Only the text "true" sets the second value; a location without it gives false.
    return {{"artworkId", at.requiredInteger("artworkId")}, {"again", at.text("again") == "true"}};
}

static Route single(Route route)
{
    // The route was taken by value, so the mark is set on a copy, which then goes into the list.
    // Only the editor's route uses it.
    route.isSingle = true;
    return route;
}

/// A page of the console, which opens for administrators only. See routeRedirect.
static Route administration(const QString &path, const QString &name, const QString &page,
                            std::function<QVariantMap(const RouteValues &)> properties = {})
{
    // All console routes open the same frame, which learns from its properties which page to show.
    // The prefix is what routeRedirect checks to keep other users out, so a console page must be
    // registered through this helper. An empty path gives "/administration" itself. The captures
    // are copies, as the function outlives the arguments.
    return {"/administration" + path, name, "Tessellane.Console/ConsoleFrame", [=](const RouteValues &at) {
                // Calling an empty std::function would throw, so a page without a mapping gets an
                // empty map. The mapped values stay together under one key: "/users/:userUuid"
                // gives the page "UserDetailPage" and, inside "values", the userUuid.
                return QVariantMap{{"page", page}, {"values", properties ? properties(at) : QVariantMap()}};
            }};
}

static Route section(const QString &path, const QString &name, const QString &page)
{
    // The route opens a common page and hands it the address of the real one as its source.
    // "/projects" thus opens RoutePage with the address of the library page.
    return {path, name, "Tessellane.Shell/RoutePage", [page](const RouteValues &) {
                return QVariantMap{{"source", viewAddress(page)}};
            }};
}

QList<Route> sectionRoutes()
{
    // The home and the profile have route pages of their own instead of the common one.
    // routeRedirect sends people to these two paths, so neither may be renamed here alone.
    return {
        {"/home", "home", "Tessellane.Shell/HomeRoutePage"},
        section("/projects", "projects", "Tessellane.Library/LibraryPage"),
        section("/bead-tasks", "beadTasks", "Tessellane.Tasks/BeadTasksPage"),
        section("/beads", "beadInventory", "Tessellane.Warehouse/InventoryPage"),
        {"/profile", "profile", "Tessellane.Shell/ProfileRoutePage"},
        section("/settings", "settings", "Tessellane.Settings/SettingsPage"),
    };
}

// Other pairs depend on the order as well: "/suggestion/submit" before "/suggestion/:id",
// "/albums/form" before "/albums/:albumId", "/palettes/shared" before "/palettes/:paletteId". In
// the wrong order the fixed word would be taken for an id. Paths that need a sign-in are repeated
// word for word in routeRedirect, so a path changed only here loses its guard.
QList<Route> pageRoutes()
{
    // The first route that fits a path serves it: "/topics/create" stands before "/topics/:topicId".
    return {
        {"/login", "login", "Tessellane.Account/SignInPage"},
        {"/register", "register", "Tessellane.Account/SignUpPage", text("inviteCode")},
        {"/create-canvas", "createCanvas", "Tessellane.Creation/NewCanvasPage", text("folder")},
        {"/projects/backup", "documentBackup", "Tessellane.Backup/BackupPage"},
        {"/projects/trash", "syncTrash", "Tessellane.Sync/CloudTrashPage"},
        {"/settings/shortcuts", "shortcutSettings", "Tessellane.Settings/ShortcutPage",
         [](const RouteValues &at) {
             // The path has no part for this value, so it can come only as an attachment.
             return QVariantMap{{"offered", at.attached()}};
         }},
        {"/notifications", "notifications", "Tessellane.Forum/NotificationsPage"},
        {"/profile/edit", "profileEdit", "Tessellane.Account/ProfileEditPage"},
        {"/profile/page", "profileStandalone", "Tessellane.People/ProfilePage"},
        {"/profile/title", "profileTitle", "Tessellane.Account/TitlesPage"},
        {"/profile/history", "profileHistory", "Tessellane.Publishing/HistoryPage"},
        {"/suggestion/submit", "suggestionSubmit", "Tessellane.Forum/SuggestionFormPage"},
        {"/suggestion/:id", "suggestionDetail", "Tessellane.Forum/SuggestionPage",
         [](const RouteValues &at) {
             // Unlike other ids, a missing number becomes 0 here, not undefined.
             return QVariantMap{{"suggestionId", at.integer("id").value_or(0)}};
         }},
        {"/suggestion", "suggestion", "Tessellane.Forum/SuggestionBoardPage"},
        {"/profile/credits", "profileCredits", "Tessellane.People/CreditsPage"},
        {"/tasks", "taskCenter", "Tessellane.People/TaskCenterPage"},
        {"/profile/invite", "profileInvite", "Tessellane.People/InvitationPage"},
        {"/profile/deactivate", "profileDeactivate", "Tessellane.Account/DeleteAccountPage"},
        {"/profile/blocked-list", "blockedList", "Tessellane.People/BlockedListPage"},
        {"/tools/voziruro/history", "voziruroHistory", "Tessellane.Ai/AiJobHistoryPage",
         [](const RouteValues &at) {
             // With nothing attached the variant is invalid and does not equal true, so the page
             // opens without picking.
             return QVariantMap{{"picking", at.attached() == QVariant(true)}};
         }},
        {"/announcements", "announcements", "Tessellane.Settings/AnnouncementsPage"},
        {"/about", "about", "Tessellane.Settings/AboutPage"},
        {"/topics", "topics", "Tessellane.Forum/TopicsPage"},
        {"/topics/create", "topicCreate", "Tessellane.Forum/TopicFormPage"},
        {"/topics/:topicId", "topicDetail", "Tessellane.Forum/TopicDetailPage", topicDetail},
        {"/artworks/:artworkId", "artworkDetail", "Tessellane.Artwork/ArtworkDetailPage", artworkDetail},
        {"/artworks/:artworkId/homework", "homeworkSubmit", "Tessellane.Artwork/HomeworkFormPage", homeworkSubmit},
        {"/artworks/:artworkId/history", "artworkVersionHistory", "Tessellane.Publishing/VersionHistoryPage", artwork},
        {"/users/:publicId", "userHome", "Tessellane.People/HomepageView", user},
        {"/users/:publicId/followers", "userFollowers", "Tessellane.People/FollowListPage", followList(0)},
        {"/users/:publicId/following", "userFollowing", "Tessellane.People/FollowListPage", followList(1)},
        {"/collections/:collectionId", "collectionDetail", "Tessellane.Publishing/CollectionPage", collectionDetail},
        {"/albums", "myAlbums", "Tessellane.Publishing/MyAlbumsPage"},
        {"/albums/form", "albumForm", "Tessellane.Publishing/AlbumFormPage",
         [](const RouteValues &at) {
             // The path names no album, so the form knows one only if it is attached.
             return QVariantMap{{"album", at.attached()}};
         }},
        {"/albums/:albumId", "albumDetail", "Tessellane.Publishing/AlbumPage", album},
        {"/albums/:albumId/works", "albumWorks", "Tessellane.Publishing/AlbumWorksPage",
         [](const RouteValues &at) {
             // The album comes from the path, but whether works are being added comes from the
             // attachment, which must be true itself and not an object.
             return QVariantMap{{"albumId", at.requiredInteger("albumId")},
                                {"adding", at.attached() == QVariant(true)}};
         }},
        {"/tags/:tag", "tagArtwork", "Tessellane.Home/TagArtworkPage", text("tag")},
        {"/motifs", "motifAtlas", "Tessellane.Gallery/MotifAtlasPage"},
        {"/palettes", "palettePlaza", "Tessellane.Palettes/PalettePlazaPage", paletteList},
        {"/palettes/shared", "paletteShared", "Tessellane.Palettes/MySharedPalettesPage", paletteList},
        {"/palettes/:paletteId", "paletteDetail", "Tessellane.Palettes/PaletteDetailPage", paletteDetail},
        {"/bead-tasks/new/:docId", "beadTaskCreate", "Tessellane.Tasks/NewTaskPage",
         [](const RouteValues &at) {
             // The document's id is text, not a number, and is passed along with the attached
             // document.
             return QVariantMap{{"docId", at.text("docId")}, {"document", at.attached()}};
         }},
        {"/tools/beads", "toolBeads", "Tessellane.Tasks/BeadViewerPage",
         [](const RouteValues &at) {
             // The next route opens the same view with an artwork and a document instead. Here it
             // gets two ids as text, and neither is part of the path.
             return QVariantMap{{"taskId", at.text("taskId")}, {"docId", at.text("docId")}};
         }},
        {"/tools/beads/:artworkId", "toolBeadsArtwork", "Tessellane.Tasks/BeadViewerPage", beadsOfArtwork},
        single({"/editor/doc/:docId", "editorDocument", "Tessellane.Editor/EditorPage", editorDocument}),
        {"/export/:group", "export", "Tessellane.Exports/ExportPreviewPage",
         [](const RouteValues &at) {
             // The path carries only the group. The document to export has to be attached, as
             // nothing in the path identifies it.
             return QVariantMap{{"document", at.attached()}, {"group", at.text("group")}};
         }},
        {"/publish/:docId", "publish", "Tessellane.Publishing/PublishPage", text("docId")},
        {"/coloring", "coloringHome", "Tessellane.Coloring/ColoringHomePage"},
        {"/coloring/:artworkId/workspace", "coloringWorkspace", "Tessellane.Coloring/ColoringPage", coloringWorkspace,
         "coloringHome"},
        {"/coloring/:artworkId/completion", "coloringCompletion", "Tessellane.Coloring/CompletionPage", artwork,
         "coloringHome"},
        administration("", "administration", "ConsoleHomePage"),
        administration("/artworks", "artworkManagement", "ArtworkReviewPage"),
        administration("/comments", "commentReview", "CommentReviewPage"),
        administration("/announcements", "announcementManagement", "AnnouncementManagementPage"),
        administration("/versions", "versionManagement", "VersionManagementPage"),
        administration("/settings", "globalConfiguration", "GlobalConfigPage"),
        administration("/credits", "siteCreditLedger", "SiteCreditLedgerPage"),
        administration("/homework", "homeworkReview", "HomeworkReviewPage"),
        administration("/logins", "recentLogins", "RecentLoginsPage"),
        administration("/notifications", "notificationManagement", "NotificationManagementPage"),
        administration("/palettes", "paletteManagement", "PaletteReviewPage"),
        administration("/photos", "realPhotoReview", "PhotoReviewPage"),
        administration("/users", "userManagement", "UserManagementPage"),
        administration("/users/:userUuid", "administrationUser", "UserDetailPage", text("userUuid")),
        administration("/titles", "titleManagement", "TitleManagementPage"),
        administration("/suggestions", "suggestionManagement", "SuggestionReviewPage"),
        administration("/topics", "topicManagement", "TopicReviewPage"),
        administration("/topics/:topicId/artworks", "topicArtworks", "TopicArtworksPage",
                       [](const RouteValues &at) {
                           // The topic is read as text here, while the detail page of a topic
                           // takes it as an attached value.
                           return QVariantMap{{"topicId", at.requiredInteger("topicId")}, {"topic", at.text("topic")}};
                       }),
        administration("/reports", "reportManagement", "ReportManagementPage"),
        administration("/subsidies", "subsidyStatistics", "SubsidyStatisticsPage"),
        administration("/users/:userUuid/credits", "administrationUserCredits", "UserCreditsPage",
                       [](const RouteValues &at) {
                           // Users of the console are identified by a text, not by the number in
                           // "/users/:publicId". The nickname is not part of the path, so a
                           // location has to bring it separately.
                           return QVariantMap{{"userUuid", at.text("userUuid")}, {"nickname", at.text("nickname")}};
                       }),
    };
}
