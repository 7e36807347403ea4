import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Shell

// The sidebar's button for all that is no section of its own.
SidebarEntryTile {
    id: button

    readonly property bool signedIn: Auth.isRegisteredUser || Auth.isGuestSession
    readonly property bool canInvite: signedIn && Auth.state.appConfig.features.inviteEnabled
    readonly property string themeName: Texts.translate(Theme.isDark ? "settingsDarkTheme" : "settingsLightTheme")
    readonly property string balance: Auth.state.creditBalance === undefined ? ""
        : Texts.formatThousands(Auth.state.creditBalance) + " " + Texts.translate("creditTitle")

    readonly property var entries: [
        {value: "theme", icon: "palette", key: "settingsThemeMode", valueText: themeName},
        {value: "language", icon: "translate", key: "settingsLanguage", valueText: Language.nativeName},
        {divider: true},
        {value: "backup", icon: "backup", key: "backupPageTitle", route: "documentBackup"},
        {value: "history", icon: "history", key: "profileBrowseHistory", route: "profileHistory", when: signedIn},
        {value: "credits", icon: "paid", key: "creditSidebarEntry", route: "profileCredits", when: signedIn,
            valueText: balance},
        {value: "tasks", icon: "task_alt", key: "taskCenterTitle", route: "taskCenter", when: signedIn},
        {value: "announcements", icon: "campaign", key: "profileAnnouncementHistory", route: "announcements"},
        {value: "invite", icon: "group_add", key: "inviteSidebarEntry", route: "profileInvite", when: canInvite},
        {divider: true},
        {value: "about", icon: "info", key: "aboutUs", route: "about"},
        {value: "suggestion", icon: "lightbulb", key: "suggestionEntry", route: "suggestion"}
    ]

    function showMenu() {
        const shown = entries.filter(entry => entry.when ?? true)
        for (const entry of shown)
            entry.label = entry.key ? Texts.translate(entry.key) : ""
        Layers.open("Tessellane.Components/PopupMenu",
                    {parent: button, minimumWidth: 248, maximumWidth: 286, entries: shown},
                    handleMoreMenuSelection)
    }

    function handleMoreMenuSelection(value: var) {
        if (value === "theme")
            QuickSettings.chooseTheme()
        else if (value === "language")
            QuickSettings.chooseLanguage()
        else if (value)
            Router.push(entries.find(entry => entry.value === value).route)
    }

    text: Texts.translate("more")
    symbol: "more_horiz"
    symbolSize: 21
    Accessible.role: Accessible.ButtonMenu
    onClicked: showMenu()
}
