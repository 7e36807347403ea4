import QtQuick
import Tessellane.Components

// The main action of a page with a long list. It lies over the end of that, which needs `bottomPadding: button.room` so
// that its last item can leave it behind. A narrow window has no place where it would not cover something: there it
// stands below the list, which ends at its top.
Item {
    id: foot

    property alias symbol: button.symbol
    property alias text: button.text
    property alias loading: button.loading
    property bool isOffered: true // it keeps its room while its page is out of sight
    readonly property bool liesOverList: width >= 600
    readonly property real room: isOffered && liesOverList ? button.height + 40 : 24

    signal clicked()

    anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
    height: isOffered && !liesOverList ? 72 : 0
    visible: isOffered

    FootGround { visible: !foot.liesOverList }
    MainButton {
        id: button
        anchors { right: parent.right; rightMargin: 16; bottom: parent.bottom; bottomMargin: foot.liesOverList ? 16 : 12 }
        width: foot.liesOverList ? implicitWidth : parent.width - 32
        height: 48
        textSize: foot.liesOverList ? 14 : 16 // that of a PageFoot
        onClicked: foot.clicked()
    }
}
