import QtQuick
import Tessellane.Beads
import Tessellane.Components

// Closes with the pattern to go on with, or with nothing.
Page {
    id: page

    property alias document: view.document
    property alias isImport: view.isImport
    // Only a copy for others gets the new colours.
    property bool isPublished: false
    // The user may go on with the pattern as it is: it was not he who wanted other colours.
    property bool canStay: false

    title: Texts.translate(isImport ? "beadImportTitle" : "beadAdaptSystem")
    actions: TextButton {
        visible: page.canStay
        text: Texts.translate("beadAdaptKeep")
        onClicked: page.leave(page.document)
    }

    AdaptToSystemView {
        id: view
        anchors.fill: parent
        focus: true
        hint: page.isPublished ? Texts.translate("beadAdaptPublishHint") : ""
        onApplied: document => page.leave(document)
    }
}
