import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

/// The page on which a document is drawn.
Rectangle {
    id: screen

    property string docId
    property string openMode: "advanced"
    property var artworkId
    /// A document that the library does not know yet, in place of docId.
    property var document

    color: Theme.background

    OpenDocument {
        id: editor
    }

    Component.onCompleted: document ? editor.openNew(document) : editor.open(docId)

    CanvasView {
        anchors.fill: parent
        drawing: editor.drawing
        tools: Tools
        display: CanvasDisplay
    }
}
