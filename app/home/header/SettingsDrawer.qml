import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Api
import Tessellane.Components
import Tessellane.Home
import Tessellane.Settings

// Leads a narrow window to the account, the settings and the help. Answers with the route to open.
Layer {
    id: drawer

    // From 0, out of sight, to 1, in place.
    property real arrival: 1

    function follow(entry: var) {
        if (entry.route) {
            closeWith(entry.route)
            return
        }
        if (["share", "tutorial"].includes(entry.value)) // which change nothing here
            close()
        settings.choose(entry.value)
    }

    component Slide: NumberAnimation {
        property: "arrival"
        duration: Motion.calm
        easing: Motion.easeOutCubic
    }
    component Group: SettingsRows {
        width: parent.width
        tones: [AppColors.accent, Theme.shade("#B8325E", "#F592B4"), AppColors.warning, AppColors.success,
                Theme.shade("#2C68B8", "#8AB8F5")]
        onChosen: entry => drawer.follow(entry)
    }

    title: Texts.translate("settingsTitle")
    width: Math.round(Math.min(0.88 * windowWidth, 340))
    height: windowHeight
    enter: Transition { Slide { target: drawer; from: 0; to: 1 } }
    exit: Transition { Slide { target: drawer; to: 0 } }

    SettingsEntries { id: settings }
    SignOut { id: signOut }

    contentItem: FocusScope {
        focus: true
        Accessible.role: Accessible.Dialog
        Accessible.name: drawer.title
        transform: Translate { x: (drawer.arrival - 1) * drawer.width }

        Rectangle {
            anchors.fill: parent
            clip: true
            color: AppColors.pageBackground

            Rectangle {
                x: parent.width - 147
                y: -70
                width: 230
                height: 230
                radius: 115
                color: Qt.alpha(AppColors.pink, 0.18)
                opacity: Theme.decoration
            }
        }
        ColumnLayout {
            anchors.fill: parent
            spacing: 0

            ScrollingColumn {
                Layout.fillWidth: true
                Layout.fillHeight: true
                margin: 16
                bottomPadding: 8
                focus: true

                DrawerHead {
                    width: parent.width
                    onChosen: route => drawer.closeWith(route)
                }
                PawDivider { width: parent.width }
                Group { entries: settings.shown(["quick", "keys", "exports"]) }
                PawDivider { width: parent.width }
                Group { entries: settings.shown(["backup", "trash"]) }
                PawDivider { width: parent.width }
                Group { entries: settings.shown(["account"]) }
                PawDivider { width: parent.width }
                Group {
                    readonly property var order: ["tutorial", "aiReport", "suggestion", "contact", "about"]

                    entries: settings.shown(["help"]).sort((a, b) => order.indexOf(a.value) - order.indexOf(b.value))
                }
            }
            OutlinedButton {
                Layout.fillWidth: true
                Layout.margins: 12
                visible: Auth.isRegisteredUser
                color: AppColors.danger
                icon.name: "logout"
                text: Texts.translate("profileLogout")
                onClicked: signOut.ask()
            }
        }
    }
}
