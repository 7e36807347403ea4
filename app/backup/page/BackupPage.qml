import QtQuick
import Tessellane.Components
import Tessellane.Backup

// Puts all that the user has here into one file, and brings it back.
Page {
    id: page

    readonly property bool isWorking: backups.working.running

    title: Texts.translate("backupPageTitle")
    // Most of what is done here is done before anyone would want to end it.
    foot: Surface {
        width: parent.width
        height: patience.isOver && patience.running ? 64 : 0
        visible: height > 0
        color: AppColors.cardBackground

        Timer {
            id: patience

            property bool isOver: false

            interval: 1000
            repeat: true // to stay running
            running: backups.progress >= 0
            onRunningChanged: isOver = false
            onTriggered: isOver = true
        }
        Rectangle {
            width: parent.width * backups.progress
            height: 3
            color: AppColors.accent
            Accessible.role: Accessible.ProgressBar
            Accessible.name: Texts.translate("backupWorking")
        }
        Label {
            anchors { left: parent.left; leftMargin: 16; verticalCenter: parent.verticalCenter }
            text: Texts.translate("backupWorking")
            color: AppColors.textSecondary
        }
        TextButton {
            anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
            text: Texts.translate("cancel")
            onClicked: backups.cancel()
        }
    }

    FullBackups { id: backups }

    ColumnPane {
        BackupIntro { summary: backups.summary }
        BackupSectionPanel {
            spacing: 4

            BackupRow {
                icon.name: "cloud_upload"
                text: Texts.translate("backupCloudAction")
                description: Texts.translate("backupCloudDesc")
                enabled: !page.isWorking
                busy: backups.working.subjects.includes("cloud")
                onClicked: backups.createCloud()
            }
            BackupRow {
                icon.name: "save"
                text: Texts.translate("backupLocalAction")
                description: Texts.translate("backupLocalDesc")
                enabled: !page.isWorking
                busy: backups.working.subjects.includes("local")
                onClicked: backups.createLocal()
            }
            TextButton {
                icon.name: "file_open"
                text: Texts.translate("backupRestoreFileAction")
                loading: backups.working.subjects.includes("file")
                enabled: !page.isWorking
                onClicked: backups.restoreFile()
            }
        }
        BackupHistory { backups: backups }
    }
}
