import QtQuick
import Tessellane.Components
import Tessellane.Editor
import Tessellane.Store

// Where the user starts a new canvas or goes on with an old one.
FocusScope {
    id: page

    property string title: Texts.translate("homeRecentCreations")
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
            visible: grid.count > 0

            SectionTitle {
                anchors { left: parent.left; right: newCanvas.left; rightMargin: 16; verticalCenter: parent.verticalCenter }
                text: page.title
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

    FirstCanvas {
        anchors.centerIn: parent
        width: Math.min(360, parent.width - 2 * page.margin)
        visible: page.documents.length === 0 && !page.summaries.loading && !page.summaries.failure
    }
    Column {
        anchors.centerIn: parent
        width: Math.min(360, parent.width - 2 * page.margin)
        spacing: 12
        visible: page.documents.length === 0 && page.summaries.failure !== ""

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            name: "error_outline"
            size: 48
        }
        Label {
            width: parent.width
            text: page.summaries.failure && Texts.translate(page.summaries.failure)
            size: 17
            font.weight: 800
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        TextButton {
            anchors.horizontalCenter: parent.horizontalCenter
            text: Texts.translate("artworkRetry")
            onClicked: page.summaries.refresh()
        }
    }
}
