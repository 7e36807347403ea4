import QtQuick
import Tessellane.Ai
import Tessellane.Api
import Tessellane.Components
import Tessellane.Editor
import Tessellane.Settings

// All that can be set, and what else belongs to no page: for the settings page, the drawer and the sidebar's menu.
// An entry is {value, icon, label} and, as needed, hint, valueText, count, route and destructive.
QtObject {
    id: entries

    property bool hasAccount: Auth.isRegisteredUser
    readonly property bool canInvite: hasAccount && Auth.state.appConfig.features.inviteEnabled
    readonly property bool isAdministrator: Auth.state.user?.role === "admin"
    readonly property string balance: Auth.state.creditBalance === undefined ? ""
        : Texts.translate("creditAmount", {count: Auth.state.creditBalance})
    readonly property ExportFolder exportFolder: ExportFolder {}
    readonly property AiContentReport aiReport: AiContentReport {}

    readonly property var all: [
        {group: "quick", value: "theme", icon: "contrast", key: "settingsThemeMode",
            valueText: Texts.translate(Theme.isDark ? "settingsDarkTheme" : "settingsLightTheme")},
        {group: "quick", value: "language", icon: "language", key: "settingsLanguage", valueText: Language.nativeName},
        {group: "quick", value: "editor", icon: "edit_note", key: "editorOpenModeTitle",
            valueText: Texts.translate({basic: "editorOpenModeBasic",
                                        advanced: "editorOpenModeAdvanced"}[EditorPanels.openMode])},
        {group: "keys", value: "keys", icon: "keyboard", key: "shortcutPageTitle", route: "shortcutSettings",
            valueText: Texts.translate(Shortcuts.editorEnabled ? "commonEnabled" : "commonOff")},
        {group: "exports", value: "exportFolder", icon: "folder", key: "settingsDefaultExportDirectory",
            valueText: exportFolder.name,
            hint: exportFolder.path || Texts.translate("settingsDefaultExportDirectoryEmpty")},
        {group: "exports", value: "clearFolder", icon: "folder_off", key: "settingsDefaultExportDirectoryClear",
            when: exportFolder.path !== "", destructive: true},
        {group: "backup", value: "backup", icon: "cloud_sync", key: "backupPageTitle", route: "documentBackup"},
        {group: "trash", value: "trash", icon: "restore_from_trash", key: "syncTrashTitle", route: "syncTrash",
            when: hasAccount},
        {group: "account", value: "history", icon: "history", key: "profileBrowseHistory", route: "profileHistory",
            when: hasAccount},
        {group: "account", value: "credits", icon: "paid", key: "creditSidebarEntry", route: "profileCredits",
            when: hasAccount, valueText: balance},
        {group: "account", value: "tasks", icon: "emoji_events", key: "taskCenterTitle", route: "taskCenter",
            when: hasAccount},
        {group: "account", value: "topics", icon: "forum", key: "topicListTitle", route: "topics"},
        {group: "account", value: "coloring", icon: "brush", key: "coloringTitle", route: "coloringHome"},
        {group: "account", value: "announcements", icon: "campaign", key: "profileAnnouncementHistory",
            route: "announcements"},
        {group: "account", value: "share", icon: "share", key: "profileShareApp"},
        {group: "account", value: "invite", icon: "card_giftcard", key: "inviteSidebarEntry", route: "profileInvite",
            when: canInvite},
        {group: "account", value: "administration", icon: "shield", key: "profileAdminBackend",
            route: "administration", when: isAdministrator,
            count: isAdministrator ? Suggestions.summary.value?.pending ?? 0 : 0},
        {group: "help", value: "tutorial", icon: "menu_book", key: "profileTutorial"},
        {group: "help", value: "about", icon: "info", key: "aboutUs", route: "about"},
        {group: "help", value: "suggestion", icon: "lightbulb", key: "suggestionEntry", route: "suggestion"},
        {group: "help", value: "aiReport", icon: "flag", key: "aiContentReport"},
        {group: "help", value: "contact", icon: "mail", key: "aboutUsContact"}
    ]
    readonly property var actions: ({
        theme: () => QuickSettings.chooseTheme(),
        language: () => QuickSettings.chooseLanguage(),
        editor: () => QuickSettings.chooseEditor(),
        exportFolder: () => exportFolder.choose(),
        clearFolder: () => exportFolder.clear(),
        share: () => offerCopy("profileShareApp",
                               Texts.translate("profileShareAppContent",
                                               {app: Texts.translate("appTitle"), url: Contact.site})),
        aiReport: () => aiReport.openAt(),
        tutorial: () => WebPages.openOfficial("tutorials"),
        contact: () => offerCopy("aboutUsContact", Contact.supportEmail, Contact.supportEmail)
    })

    // Those that the user can do something with now.
    function shown(groups: var): var {
        return all.filter(entry => groups.includes(entry.group) && (entry.when ?? true))
                  .map(entry => Object.assign({label: Texts.translate(entry.key)}, entry))
    }
    function choose(value: string) {
        const route = all.find(entry => entry.value === value).route
        if (route)
            Router.push(route)
        else
            actions[value]()
    }
    function offerCopy(titleKey: string, text: string, recipient = "") {
        Layers.open("Tessellane.Components/CopyTextDialog", {title: Texts.translate(titleKey), text, recipient})
    }
}
