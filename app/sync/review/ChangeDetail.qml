import QtQuick
import Tessellane.Components
import Tessellane.Sync

// A large picture of a work that changed on one side.
LayerDialog {
    id: dialog

    // A ReviewRow.
    required property var row
    // The DocumentSummary of the work here, if it is this that changed.
    property var work
    readonly property bool isLocal: !!work

    title: row.title ? Texts.patternName(row.title) : "—"
    preferredWidth: Math.min(760, windowWidth - (windowWidth > 700 ? 96 : 32))
    minimumHeight: Math.min(720, windowHeight - 64)
    contentSpacing: 14
    actions: TextButton {
        text: Texts.translate("commonClose")
        onClicked: dialog.close()
    }

    Label {
        width: parent.width
        text: {
            const time = dialog.row.changedAt ?? dialog.row.cloudChangedAt
            return [
                dialog.isLocal ? Texts.translate({localNew: "syncNewWork", localModified: "syncModifiedWork",
                                                  cloudDeleted: "syncDeletedWork"}[dialog.row.kind])
                    : `${dialog.row.width}×${dialog.row.height} · ${Texts.formatBytes(dialog.row.sizeBytes)}`,
                time ? PlainTimes.moment(time) : ""
            ].filter(part => part).join(" · ")
        }
        size: 13
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    WorkPreview {
        width: parent.width
        height: Math.max(160, dialog.height - 190)
        work: dialog.work
        row: dialog.row
        isLocal: dialog.isLocal
    }
}
