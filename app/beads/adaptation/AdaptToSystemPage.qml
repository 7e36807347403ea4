import QtQuick
import Tessellane.Beads
import Tessellane.Components

// Closes with the pattern in the colours of the active brand, or with nothing.
Page {
    id: page

    property alias document: view.document
    property alias isImport: view.isImport

    title: Texts.translate(isImport ? "beadImportTitle" : "beadAdaptSystem")

    AdaptToSystemView {
        id: view
        anchors.fill: parent
        focus: true
        onApplied: document => { if (page.enabled) Router.back(document) } // else the user has left already
    }
}
