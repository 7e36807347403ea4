import QtQuick
import Tessellane.Components
import Tessellane.Backup

// The backups that can be restored, and what the last restore replaced.
BackupSectionPanel {
    id: panel

    property FullBackups backups
    readonly property list<var> entries: backups.history.value ?? []
    readonly property var replacedAt: backups.replacedAt.value

    spacing: 4

    Label {
        width: parent.width
        text: Texts.translate("backupHistoryTitle")
        size: 16
        font.weight: 800
        wrapMode: Text.Wrap
    }
    Label {
        width: parent.width
        bottomPadding: 4
        text: Texts.translate("backupHistoryKeep")
        size: 12.5
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    SelectableLabel {
        width: parent.width
        visible: panel.entries.some(entry => entry.source === "local")
        bottomPadding: 4
        text: Texts.translate("backupHistoryPlace", {folder: panel.backups.localPlace})
        size: 12.5
        color: AppColors.textSecondary
    }
    BackupRow {
        visible: !!panel.replacedAt
        icon.name: "undo"
        text: Texts.translate("backupBringBackTitle")
        description: panel.replacedAt
            ? Texts.translate("backupReplacedAt", {time: PlainTimes.moment(panel.replacedAt)}) : ""
        enabled: !panel.backups.working.running
        busy: panel.backups.working.subjects.includes("replaced")
        onClicked: panel.backups.bringBack()
    }
    Repeater {
        model: panel.entries

        BackupRow {
            required property var modelData
            readonly property bool isLocal: modelData.source === "local"

            icon.name: isLocal ? "save" : "cloud_done"
            actionIcon: "restore"
            actionHint: Texts.translate("backupRestoreConfirmTitle")
            text: PlainTimes.moment(modelData.createdAt)
            badge: Texts.translate(isLocal ? "backupSourceLocal" : "backupSourceCloud")
            description: Texts.translate("backupDataSummary", modelData.counts.values()) + " · "
                + Texts.formatBytes(modelData.sizeBytes)
            enabled: !panel.backups.working.running
            busy: panel.backups.working.subjects.includes(modelData.id)
            isBusyAtEnd: true
            onClicked: panel.backups.restoreEntry(modelData)
        }
    }
    ProgressRing {
        visible: !panel.backups.history.value && panel.backups.history.loading
        size: 18
    }
    Label {
        width: parent.width
        visible: !panel.entries.length && !panel.backups.history.loading
        topPadding: 8
        bottomPadding: 8
        text: Texts.translate(panel.backups.history.failure || "backupHistoryEmpty")
        size: 13.5
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}
