import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Account
import Tessellane.Editor
import Tessellane.Shell

// The sidebar's button for all that is no section of its own.
SidebarEntryTile {
    id: button

    readonly property bool signedIn: Auth.isRegisteredUser || Auth.isGuestSession
    readonly property bool canInvite: signedIn && Auth.state.appConfig.features.inviteEnabled
    readonly property string themeName: Texts.translate(Theme.isDark ? "settingsDarkTheme" : "settingsLightTheme")
    readonly property string editorName: editorNames[EditorPanels.openMode]
    readonly property var editorNames: ({
        basic: Texts.translate("editorOpenModeBasic"),
        advanced: Texts.translate("editorOpenModeAdvanced")
    })
    readonly property string balance: Auth.state.creditBalance === undefined ? ""
        : Texts.translate("creditAmount", {count: Texts.formatThousands(Auth.state.creditBalance)})

    readonly property var entries: [
        {value: "theme", icon: "palette", key: "settingsThemeMode", valueText: themeName},
        {value: "language", icon: "translate", key: "settingsLanguage", valueText: Language.nativeName},
        {value: "editor", icon: "edit", key: "editorOpenModeTitle", valueText: editorName},
        {divider: true},
        {value: "backup", icon: "backup", key: "backupPageTitle", route: "documentBackup"},
        {value: "history", icon: "history", key: "profileBrowseHistory", route: "profileHistory", when: signedIn},
        {value: "credits", icon: "paid", key: "creditSidebarEntry", route: "profileCredits", when: signedIn,
            valueText: balance},
        {value: "tasks", icon: "task_alt", key: "taskCenterTitle", route: "taskCenter", when: signedIn},
        {value: "announcements", icon: "campaign", key: "profileAnnouncementHistory", route: "announcements"},
        {value: "share", icon: "share", key: "profileShareApp"},
        {value: "invite", icon: "group_add", key: "inviteSidebarEntry", route: "profileInvite", when: canInvite},
        {divider: true},
        {value: "tutorial", icon: "school", key: "profileTutorial"},
        {value: "about", icon: "info", key: "aboutUs", route: "about"},
        {value: "suggestion", icon: "lightbulb", key: "suggestionEntry", route: "suggestion"},
        {value: "contact", icon: "mail", key: "aboutUsContact"},
        {divider: true, when: signedIn},
        {value: "logout", icon: "logout", key: "profileLogout", when: signedIn, destructive: true}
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
        else if (value === "editor")
            chooseEditor()
        else if (value === "share")
            offerCopy("profileShareApp", Texts.translate("profileShareAppContent", {app: Texts.translate("appTitle"), url: Contact.site}))
        else if (value === "contact")
            offerCopy("aboutUsContact", Contact.supportEmail, Contact.supportEmail)
        else if (value === "tutorial")
            WebPages.openOfficial("tutorials")
        else if (value === "logout")
            signOut.ask()
        else if (value)
            Router.push(entries.find(entry => entry.value === value).route)
    }

    function chooseEditor() {
        const picker = {
            title: Texts.translate("editorOpenModeTitle"),
            options: [
                {value: "basic", icon: "brush", label: editorNames.basic},
                {value: "advanced", icon: "design_services", label: editorNames.advanced}
            ],
            current: EditorPanels.openMode
        }
        Layers.open("Tessellane.Components/OptionPickerDialog", picker,
                    mode => { if (mode) EditorPanels.openMode = mode })
    }
    function offerCopy(titleKey: string, text: string, recipient = "") {
        Layers.open("Tessellane.Shell/CopyTextDialog", {title: Texts.translate(titleKey), text, recipient})
    }

    SignOut {
        id: signOut
        onConfirmed: Router.goHome()
    }

    text: Texts.translate("sidebarMore")
    symbol: "more_horiz"
    symbolSize: 21
    Accessible.role: Accessible.ButtonMenu
    onClicked: showMenu()
}
