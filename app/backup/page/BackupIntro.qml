import QtQuick
import Tessellane.Backup
import Tessellane.Components

// Tells what a backup is for, and what one would hold now.
BackupSectionPanel {
    id: intro

    // A LoadedValue with the counts.
    property var summary
    readonly property var counts: summary.value

    spacing: 12

    Row {
        width: parent.width
        spacing: 12

        Rectangle {
            id: symbol
            width: 40
            height: 40
            radius: 12
            color: AppColors.accentSoft

            Icon { anchors.centerIn: parent; name: "settings_backup_restore"; size: 22 }
        }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - symbol.width - parent.spacing
            text: Texts.translate("backupIntroTitle")
            size: 17
            font.weight: 800
            wrapMode: Text.Wrap
        }
    }
    Label {
        width: parent.width
        text: Texts.translate("backupIntroBody")
        size: 13.5
        leading: 1.5
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    ProgressRing {
        visible: !intro.counts && intro.summary.loading
        size: 18
    }
    Label {
        width: parent.width
        visible: text !== ""
        text: intro.counts ? Texts.translate("backupDataSummary", intro.counts.values())
            : intro.summary.failure ? Texts.translate(intro.summary.failure) : ""
        size: 13.5
        font.weight: 600
        wrapMode: Text.Wrap
    }
}
