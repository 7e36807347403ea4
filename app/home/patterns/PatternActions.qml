pragma Singleton
import QtQuick
import Tessellane.Components
import Tessellane.Editor

// What one can do with a pattern wherever this page shows it.
QtObject {
    function open(document: var) {
        Router.push("editorDocument", {docId: document.id, mode: EditorPanels.openMode})
    }
}
