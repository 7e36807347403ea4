import QtQuick
import Tessellane.Components
import Tessellane.Shell

// Shown when the program cannot start: what happened, where the library lies, and the ways on.
Rectangle {
    id: view

    readonly property var rescued: StartUp.rescued
    readonly property bool canRescue: StartUp.libraryDamaged && !rescued

    color: AppColors.pageBackground

    component Line: Label {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
        size: 14
        leading: 1.5
    }

    Column {
        anchors.centerIn: parent
        width: Math.min(parent.width - 48, 480)
        spacing: 16

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            name: view.rescued?.patterns ? "check_circle" : "error"
            outlined: true
            size: 48
            color: view.rescued?.patterns ? AppColors.accent : AppColors.danger
        }

        Line {
            text: view.rescued ? Texts.translate("libraryRescuedTitle", {count: view.rescued.patterns})
                : view.canRescue ? Texts.translate("libraryDamagedTitle")
                : Texts.translate("startFailedTitle")
            size: 20
            leading: 1.2
            font.weight: 800
        }

        Line {
            text: view.rescued ? Texts.translate("libraryRescuedMessage", {count: view.rescued.lostParts})
                : view.canRescue ? Texts.translate("libraryDamagedMessage")
                : Texts.translate(StartUp.failure)
        }

        SelectableLabel {
            width: parent.width
            horizontalAlignment: TextEdit.AlignHCenter
            text: view.rescued ? view.rescued.damagedFile : StartUp.libraryFile
            color: AppColors.textSecondary
            size: 12
        }

        FilledButton {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: view.canRescue
            enabled: !StartUp.rescuing
            text: Texts.translate(StartUp.rescuing ? "libraryRescuing" : "libraryRescue")
            focus: visible
            onClicked: StartUp.rescueLibrary()
        }
        FilledButton {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: !view.canRescue
            text: Texts.translate(view.rescued ? "libraryOpen" : "startFailedRetry")
            focus: visible
            onClicked: StartUp.start()
        }
        TextButton {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: view.canRescue
            enabled: !StartUp.rescuing
            text: Texts.translate("startFailedRetry")
            onClicked: StartUp.start()
        }
    }
}
