import QtQuick
import Tessellane.Components

// A part of a form that few need. It unfolds when a field in it has to be corrected.
Column {
    id: part

    default property alias content: body.data
    property string text
    property bool isOpen: false

    // What unfolds below the lower edge of the page would go unnoticed.
    function showContent() {
        let view = parent
        while (view && !view.scrollTo)
            view = view.parent
        if (!view)
            return
        const top = mapToItem(view.contentItem, 0, 0).y
        view.scrollTo(Math.max(view.contentY, Math.min(top, top + height - view.height)))
    }

    width: parent?.width ?? 0
    spacing: 8

    Timer {
        id: laidOut
        interval: 50
        onTriggered: part.showContent()
    }
    OutlinedButton {
        width: parent.width
        icon.name: part.isOpen ? "expand_less" : "tune"
        text: part.text
        Accessible.checkable: true
        Accessible.checked: part.isOpen
        onClicked: {
            part.isOpen = !part.isOpen
            if (part.isOpen)
                laidOut.start()
        }
    }
    Column {
        id: body
        width: parent.width
        visible: part.isOpen
        spacing: part.spacing
    }
}
