import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Sync

// A work or folder that changed on one side, and how to undo that.
PressableCard {
    id: card

    // A ReviewRow.
    required property var row
    // The DocumentSummary of the work here, if there is one.
    property var work
    property bool busy: false

    readonly property color blue: Theme.shade("#1F66CC", "#4D96FF")
    readonly property var look: ({
        localNew: {badge: "syncNewWork", tone: blue, icon: "delete_outline",
                   action: "syncActionDeleteLocalNew", isRed: true},
        localModified: {badge: "syncModifiedWork", tone: blue, icon: "undo", action: "syncActionRevertLocal"},
        localDeleted: {badge: "syncDeletedWork", tone: AppColors.danger, icon: row.syncId ? "restore" : "",
                       action: "syncActionRestoreDeleted"},
        folderNew: {badge: "syncFolderNew", tone: Theme.shade("#0C7468", "#14B8A6")},
        folderModified: {badge: "syncFolderModified", tone: blue},
        folderDeleted: {badge: "syncFolderDeleted", tone: AppColors.danger},
        cloudNew: {badge: "syncNewWork", tone: Theme.shade("#1C7A51", "#2DBE7F"), icon: "delete_outline",
                   action: "syncActionDeleteCloud", isRed: true},
        cloudModified: {badge: "syncModifiedWork", tone: blue, icon: "delete_outline",
                        action: "syncActionDeleteCloud", isRed: true},
        cloudDeleted: {badge: "syncDeletedWork", tone: AppColors.danger}
    })[row.kind]
    readonly property bool isFolder: row.kind.startsWith("folder")
    readonly property string detail: {
        const hint = {
            localDeleted: "syncLocalDeleteHint", folderDeleted: "syncLocalDeleteHint",
            folderNew: "syncLocalFolderHint", folderModified: "syncLocalFolderHint", cloudDeleted: "syncCloudDeleteHint"
        }[row.kind]
        if (hint)
            return Texts.translate(hint)
        const parts = row.width > 0 ? [`${row.width}×${row.height}`] : []
        if (row.kind.startsWith("cloud") && row.colorCount > 0)
            parts.push(Texts.translate("editorColorCount", {count: row.colorCount}))
        if (row.sizeBytes > 0)
            parts.push(Texts.formatBytes(row.sizeBytes))
        const time = row.changedAt ?? row.cloudChangedAt
        if (time)
            parts.push(Texts.time(time))
        return parts.join(" · ")
    }

    signal acted()

    width: parent?.width ?? 0
    focusRadius: 14
    text: row.title ? Texts.patternName(row.title)
        : isFolder ? Texts.translate("syncDeletedFolderFallback")
        : row.kind === "localDeleted" ? Texts.translate("syncDeletedWorkFallback") : "—"
    Accessible.description: `${Texts.translate(look.badge)}. ${detail}`

    contentItem: Card {
        implicitHeight: content.implicitHeight + 20
        radius: 14

        RowLayout {
            id: content
            anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter; margins: 10 }
            spacing: 12

            Loader {
                sourceComponent: card.isFolder || card.row.kind === "localDeleted" ? symbolTile
                    : card.row.kind.startsWith("local") || card.row.kind === "cloudDeleted" ? localPicture : cloudPicture
            }
            Component {
                id: symbolTile
                WorkTile { symbol: card.isFolder ? "folder" : "delete"; tone: card.look.tone }
            }
            Component { id: localPicture; LocalThumbnail { work: card.work } }
            Component {
                id: cloudPicture
                CloudThumbnail {
                    syncId: card.row.syncId
                    contentHash: card.row.contentHash
                    known: card.row.previewUrl
                }
            }
            ColumnLayout {
                spacing: 4

                Label {
                    Layout.fillWidth: true
                    text: card.text
                    size: 14
                    font.weight: 700
                    wrapMode: Text.Wrap
                    maximumLineCount: 2
                    elide: Text.ElideRight
                }
                RowLayout {
                    spacing: 8

                    ToneLabel { text: Texts.translate(card.look.badge); textSize: 11; tone: card.look.tone }
                    Label {
                        Layout.fillWidth: true
                        text: card.detail
                        size: 12
                        color: AppColors.textSecondary
                        wrapMode: Text.Wrap
                        maximumLineCount: 2
                        elide: Text.ElideRight
                    }
                }
            }
            Item { // for the button, which lies above the card
                visible: action.visible
                implicitWidth: action.width
            }
        }
    }
    ProgressRing {
        anchors.centerIn: action
        visible: card.busy
        size: 18
    }
    IconButton {
        id: action
        anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
        visible: !!card.look.icon && !card.busy
        icon.name: card.look.icon ?? ""
        color: card.look.isRed ? AppColors.danger : AppColors.accent
        text: card.look.action ? Texts.translate(card.look.action) : ""
        onClicked: card.acted()
    }
}
