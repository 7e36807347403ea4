import QtQuick
import Tessellane.Components
import Tessellane.Editor
import Tessellane.Store

// Where the user starts a new canvas or goes on with an old one.
FocusScope {
    id: page

    readonly property var summaries: DocumentLibrary.summaries
    // The content of the others is still on the server.
    readonly property var documents: (summaries.value ?? []).filter(document => document.docType !== "cloud")
    readonly property real margin: width < 600 ? 16 : 24
    readonly property real gap: 16

    GridView {
        id: grid

        readonly property int columns: Math.max(2, Math.floor(width / 210))

        anchors { fill: parent; leftMargin: page.margin; rightMargin: page.margin - page.gap }
        focus: true
        cellWidth: Math.floor(width / columns)
        cellHeight: cellWidth + 40
        boundsBehavior: Flickable.StopAtBounds
        model: page.documents

        header: Item {
            width: grid.width - page.gap
            height: 88

            Label {
                anchors { left: parent.left; right: newCanvas.left; rightMargin: 16; verticalCenter: parent.verticalCenter }
                text: Texts.translate("homeRecentCreations")
                size: page.width < 600 ? 20 : 25
                font.weight: 900
                elide: Text.ElideRight
                Accessible.role: Accessible.Heading
                Accessible.name: text
            }
            FilledButton {
                id: newCanvas
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                text: Texts.translate("createCanvasTitle")
                textWeight: 700
                icon.name: "add"
                onClicked: Router.push("createCanvas")
            }
        }
        delegate: Item {
            id: cell

            required property var modelData

            width: grid.cellWidth
            height: grid.cellHeight

            DocumentCard {
                width: parent.width - page.gap
                height: parent.height - page.gap
                document: cell.modelData
                onClicked: Router.push("editorDocument", {docId: document.id})
            }
        }
    }

    Column {
        anchors.centerIn: parent
        width: Math.min(360, parent.width - 2 * page.margin)
        spacing: 12
        visible: page.documents.length === 0 && !page.summaries.loading

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            name: page.summaries.failure ? "error_outline" : "grid_view"
            size: 48
        }
        Label {
            width: parent.width
            text: Texts.translate(page.summaries.failure || "libraryAlbumEmptyTitle")
            size: 17
            font.weight: 800
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        Label {
            width: parent.width
            visible: !page.summaries.failure
            text: Texts.translate("libraryAlbumEmptyMessage")
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        TextButton {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: page.summaries.failure !== ""
            text: Texts.translate("artworkRetry")
            onClicked: page.summaries.refresh()
        }
    }
}
