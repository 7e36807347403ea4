import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Sync

// Shows how the works here and in the cloud differ, and settles single differences. Answers "sync" when the user wants
// to exchange all the others, and "trash" when he wants to see the recycle bin first. If there are works from before
// his account, "include" and "exclude" stand for "sync", and tell whether they shall go into its cloud.
LayerDialog {
    id: dialog

    // Set to settle the conflict of one work alone.
    property alias documentId: differences.documentId
    readonly property bool isForOne: documentId !== ""
    readonly property bool hasConflicts: differences.conflicts > 0
    readonly property bool isForAll: !hasConflicts && !isForOne
    readonly property int changes: differences.conflicts + differences.localChanges + differences.cloudChanges

    function ask(title: string, message: string, name: string, label: string, destructive: bool, wanted: var) {
        Layers.confirm({
            title: Texts.translate(title),
            message: Texts.translate(message, {name: name ? Texts.patternName(name) : "—"}),
            confirmLabel: Texts.translate(label), destructive
        }, wanted)
    }
    function compare(row: var) {
        Layers.open("Tessellane.Sync/ConflictDetail", {
            row, work: differences.workOf(row.documentId), differences: differences.whatDiffers(row)
        }, answer => settle(row, answer))
    }
    // Asks before a version is lost.
    function settle(row: var, answer: var) {
        const isGone = row.syncId === ""
        if (answer === "both")
            differences.keepBoth(row)
        else if (answer === "local" && isGone)
            differences.keepLocal(row)
        else if (answer === "local")
            ask("syncReplaceCloudTitle", "syncReplaceCloudBody", row.title, "syncConflictKeepLocal", true,
                () => differences.keepLocal(row))
        else if (answer === "cloud" && isGone)
            ask("assetsDeleteTitle", "syncRevertNewBody", row.title, "syncConflictDeleteLocal", true,
                () => differences.keepCloud(row))
        else if (answer === "cloud")
            ask("syncRevertTitle", "syncRevertModifiedBody", row.title, "syncConflictKeepCloud", true,
                () => differences.keepCloud(row))
    }
    function revert(row: var) {
        const isNew = row.kind === "localNew"
        ask(isNew ? "assetsDeleteTitle" : "syncRevertTitle",
            isNew ? "syncRevertNewBody" : "syncRevertModifiedBody", row.title,
            isNew ? "syncActionDeleteLocalNew" : "syncActionRevertLocal", true, () => differences.revert(row))
    }
    function restore(row: var) {
        ask("syncRestoreTitle", "syncRestoreDeletedBody", row.title, "syncActionRestoreDeleted", false,
            () => differences.restoreDeletion(row))
    }
    function deleteCloudCopy(row: var) {
        ask("syncDeleteCloudTitle", row.downloaded ? "syncDeleteCloudBody" : "syncDeleteCloudOnlyBody", row.title,
            "syncActionDeleteCloud", true, () => differences.deleteCloudCopy(row))
    }

    preferredWidth: Math.min(860, windowWidth - (windowWidth > 700 ? 64 : 24))
    height: centredSize(Math.min(760, 0.86 * windowHeight), windowHeight)
    contentSpacing: 14
    defaultAction: dialog.changes > 0 && !hasConflicts ? exchangeButton : null

    SyncReview { id: differences }

    actions: [
        TextButton {
            visible: !dialog.isForOne
            icon.name: "delete_sweep"
            text: Texts.translate("syncTrashTitle")
            onClicked: dialog.closeWith("trash")
        },
        TextButton {
            text: Texts.translate(dialog.hasConflicts || dialog.isForOne ? "syncReviewClose" : "cancel")
            onClicked: dialog.close()
        },
        TextButton {
            visible: dialog.isForAll && differences.undecided > 0
            enabled: exchangeButton.enabled
            text: Texts.translate("syncIncludeWorksNot")
            onClicked: dialog.closeWith("exclude")
        },
        FilledButton {
            id: exchangeButton
            visible: dialog.isForAll
            enabled: !differences.settling.running
            icon.name: "cloud_upload"
            text: Texts.translate(differences.undecided > 0 ? "syncIncludeWorksAction" : "syncConfirmAction")
            textWeight: 700
            onClicked: dialog.closeWith(differences.undecided > 0 ? "include" : "sync")
        }
    ]

    RowLayout {
        width: parent.width
        spacing: 12

        IconBadge {
            implicitWidth: 44
            implicitHeight: 44
            radius: 22
            symbol: dialog.hasConflicts ? "sync_problem" : "cloud_sync"
            tone: dialog.hasConflicts ? AppColors.danger : AppColors.accent
        }
        Label {
            Layout.fillWidth: true
            text: Texts.translate(dialog.hasConflicts ? "syncConflictTitle" : "syncConfirmTitle")
            size: 17
            font.weight: 800
            wrapMode: Text.Wrap
        }
        IconButton {
            icon.name: "close"
            text: Texts.translate("commonClose")
            onClicked: dialog.close()
        }
    }
    PagedListView {
        x: -margin
        width: parent.width + 2 * margin
        height: dialog.contentRoom - y
        topPadding: 0
        margin: 14 // for the scroll bar
        gap: 8
        list: differences.rows
        header: Column {
            bottomPadding: 8
            spacing: 14

            Label {
                width: parent.width
                visible: text !== ""
                text: differences.summary
                size: 13
                leading: 1.4
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
            Notice {
                width: parent.width
                visible: SyncStatus.error !== ""
                text: SyncStatus.error ? Texts.translate(SyncStatus.error) : ""
                endRoom: again.width + 12

                TextButton {
                    id: again
                    anchors { right: parent.right; rightMargin: 4; verticalCenter: parent.verticalCenter }
                    text: Texts.translate("artworkRetry")
                    onClicked: SyncStatus.look()
                }
            }
            Flow {
                width: parent.width
                visible: dialog.changes > 0
                spacing: 8

                Repeater {
                    model: [
                        {section: "all", textKey: "syncTabAll", count: dialog.changes, tone: AppColors.accent},
                        {section: "conflict", textKey: "syncConflictTitle", count: differences.conflicts,
                            tone: AppColors.danger},
                        {section: "local", textKey: "syncLocalChanges", count: differences.localChanges,
                            tone: "#4d96ff"},
                        {section: "cloud", textKey: "syncCloudChanges", count: differences.cloudChanges,
                            tone: "#2dbe7f"}
                    ].filter(tab => tab.count > 0)

                    CountFilterPill {
                        required property var modelData

                        label: Texts.translate(modelData.textKey)
                        count: modelData.count
                        tone: modelData.tone
                        selected: differences.section === modelData.section
                        onClicked: differences.section = modelData.section
                    }
                }
            }
            Notice {
                width: parent.width
                visible: dialog.hasConflicts && !dialog.isForOne
                symbol: "info"
                tone: AppColors.accent
                text: Texts.translate("syncReviewConflictFirst")
            }
        }
        delegate: ReviewLine {
            review: differences
            onCompared: dialog.compare(modelData)
            onChosen: answer => dialog.settle(modelData, answer)
            onReverted: dialog.revert(modelData)
            onRestored: dialog.restore(modelData)
            onCloudCopyDeleted: dialog.deleteCloudCopy(modelData)
        }
        emptyView: EmptyStateView {
            icon: "cloud_done"
            title: Texts.translate("syncNoChanges")
        }
    }
}
