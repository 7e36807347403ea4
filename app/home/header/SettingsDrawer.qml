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
    component Line: Item {
        width: parent.width
        height: 17
        Divider { x: 12; y: 8; width: parent.width - 24 }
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
            color: AppColors.cardBackground
        }
        ColumnLayout {
            anchors.fill: parent
            spacing: 0

            ScrollingColumn {
                Layout.fillWidth: true
                Layout.fillHeight: true
                margin: 8
                topPadding: 8
                bottomPadding: 8
                focus: true

                DrawerHead {
                    width: parent.width
                    onChosen: route => drawer.closeWith(route)
                }
                Line {}
                SettingsRows {
                    width: parent.width
                    entries: settings.shown(["quick", "keys", "exports"])
                    onChosen: entry => drawer.follow(entry)
                }
                Line {}
                SettingsRows {
                    width: parent.width
                    entries: settings.shown(["backup", "trash"])
                    onChosen: entry => drawer.follow(entry)
                }
                Line {}
                SettingsRows {
                    width: parent.width
                    entries: settings.shown(["account"])
                    onChosen: entry => drawer.follow(entry)
                }
                Line {}
                SettingsRows {
                    width: parent.width
                    entries: settings.shown(["help"])
                    onChosen: entry => drawer.follow(entry)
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
