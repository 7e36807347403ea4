import QtQuick
import Tessellane.Components
import Tessellane.Sync

// Tells above the works that they differ from those in the cloud, or how an exchange goes on. It takes no room while
// there is nothing to tell.
Pressable {
    id: banner

    readonly property bool isNeeded: news.text !== ""
    readonly property bool hasConflicts: SyncStatus.conflicts > 0
    readonly property color tone: hasConflicts ? AppColors.danger : "#4d96ff"

    pressedScale: 0.99
    enabled: !SyncStatus.running
    text: news.text
    focusRadius: 14
    onClicked: news.reviewAndSync()

    SyncNews { id: news }

    contentItem: Surface {
        implicitHeight: Math.max(44, message.implicitHeight + 20)
        radius: 14
        color: Qt.tint(AppColors.noteBackground, Qt.alpha(banner.tone, 0.07))
        Behavior on color { ColorAnimation { duration: Motion.calm } }

        Icon {
            x: 12
            anchors.verticalCenter: parent.verticalCenter
            visible: !SyncStatus.running
            name: banner.hasConflicts ? "error_outline" : "cloud_sync"
            size: 20
            color: banner.tone
        }
        ProgressRing {
            x: 13
            anchors.verticalCenter: parent.verticalCenter
            visible: SyncStatus.running
            size: 18
        }
        Label {
            id: message
            x: 40
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - x - 36
            text: banner.text
            size: 13
            font.weight: 600
            wrapMode: Text.Wrap
        }
        Icon {
            anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
            visible: !SyncStatus.running
            name: "chevron_right"
            size: 20
            color: banner.tone
        }
    }
}
