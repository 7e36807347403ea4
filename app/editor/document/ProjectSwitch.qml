pragma Singleton
import QtQuick
import Tessellane.Components

// The way from an open document to another one, in its place.
QtObject {
    function choose(document: OpenDocument, mode: string) {
        const properties = {title: Texts.translate("editorOpenOther"), currentId: document.id}
        Layers.open("Tessellane.Folders/ProjectDrawer", properties, docId => {
            if (docId && docId !== document.id)
                FloatingGuard.settle(document.drawing, () => document.changeTo(docId, mode))
        })
    }
}
