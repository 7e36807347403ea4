import QtQuick
import Tessellane.Components

// Offers a newer version of the program. Answers "later" when the user doesn't want to hear of it again. One that the
// server insists on leaves no other way than to get it.
LayerDialog {
    id: dialog

    // An AppVersionInfo.
    required property var version
    readonly property bool isForced: version.forceUpdateRequired

    preferredWidth: 360
    contentSpacing: 12
    dismissible: !isForced
    title: Texts.translate(isForced ? "versionForceUpdate" : "versionUpdateAvailable")
    defaultAction: updateButton
    actions: [
        TextButton {
            visible: !dialog.isForced
            text: Texts.translate("versionLater")
            onClicked: dialog.closeWith("later")
        },
        FilledButton {
            id: updateButton
            text: Texts.translate("versionUpdateNow")
            onClicked: {
                if (dialog.version.downloadUrl)
                    WebPages.open(dialog.version.downloadUrl)
                else
                    WebPages.openOfficial("website")
                if (!dialog.isForced)
                    dialog.close()
            }
        }
    ]

    Row {
        id: offer
        width: parent.width
        spacing: 10

        Icon { name: "system_update_alt"; size: 22; color: AppColors.accent }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            width: offer.width - x
            elide: Text.ElideRight
            text: "v" + dialog.version.versionName
            font.weight: 700
            color: AppColors.accent
        }
    }
    Surface {
        width: parent.width
        height: Math.min(notes.implicitHeight + 24, 140)
        visible: Boolean(dialog.version.updateLog)
        radius: 8
        color: AppColors.panelBackground

        ScrollingColumn {
            anchors { fill: parent; topMargin: 12; bottomMargin: 12 }
            margin: 12

            SelectableLabel {
                id: notes
                width: parent.width
                text: dialog.version.updateLog ?? ""
            }
        }
    }
}
