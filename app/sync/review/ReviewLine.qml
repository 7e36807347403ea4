import QtQuick
import Tessellane.Components
import Tessellane.Sync

// A line of the review, whatever it tells.
Loader {
    id: line

    // A ReviewRow.
    required property var modelData
    property SyncReview review

    signal compared()
    signal chosen(answer: string)
    signal reverted()
    signal restored()
    signal cloudCopyDeleted()

    sourceComponent: ({header, more, conflict, folderNew: folder, folderModified: folder, folderDeleted: folder})[
        modelData.kind] ?? change

    Component {
        id: header

        Row {
            readonly property var look: ({
                conflict: {icon: "sync_problem", textKey: "syncConflictTitle"},
                local: {icon: "devices", textKey: "syncLocalChanges"},
                cloud: {icon: "cloud", textKey: "syncCloudChanges"}
            })[line.modelData.section]

            topPadding: 8
            spacing: 8

            Icon { name: parent.look.icon; size: 18; color: AppColors.textSecondary }
            Label {
                text: `${Texts.translate(parent.look.textKey)} ${line.modelData.count}`
                size: 14
                font.weight: 800
            }
        }
    }
    Component {
        id: more

        Item {
            implicitHeight: button.height

            TextButton {
                id: button
                anchors.horizontalCenter: parent.horizontalCenter
                icon.name: "expand_more"
                text: Texts.translate("syncReviewViewAll", {count: line.modelData.count})
                onClicked: line.review.section = line.modelData.section
            }
        }
    }
    Component {
        id: conflict

        ConflictCard {
            row: line.modelData
            work: line.review.workOf(row.documentId)
            differences: line.review.whatDiffers(row)
            busy: line.review.settling.subjects.includes(row.id)
            onClicked: line.compared()
            onChosen: answer => line.chosen(answer)
        }
    }
    Component {
        id: folder

        ChangeRow {
            row: line.modelData
            enabled: false
        }
    }
    Component {
        id: change

        ChangeRow {
            readonly property bool isLocal: row.kind === "localNew" || row.kind === "localModified"

            row: line.modelData
            work: line.review.workOf(row.documentId)
            enabled: !!work || row.syncId !== "" // else there is nothing to see
            busy: line.review.settling.subjects.includes(row.id)
            onClicked: Layers.open("Tessellane.Sync/ChangeDetail", {row, work})
            onActed: isLocal ? line.reverted() : row.kind === "localDeleted" ? line.restored() : line.cloudCopyDeleted()
        }
    }
}
