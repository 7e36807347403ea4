import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Where the user starts a new canvas or goes on with an old one.
PagedListView {
    id: page

    property string title: Texts.translate("homeRecentCreations")

    list: recent.documents
    columns: Math.max(2, Math.floor((width - margin) / 210))
    gap: 16
    margin: width < 600 ? 16 : 24
    topPadding: 0
    bottomPadding: 16

    RecentDocumentList { id: recent }

    header: Item {
        implicitHeight: 88
        visible: page.list.content !== PagedList.Empty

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
    delegate: DocumentCard {
        required property var modelData

        height: width + 40
        document: modelData
        onClicked: Router.push("editorDocument", {docId: document.id, mode: EditorPanels.openMode})
    }
    emptyView: FirstCanvas {}
}
