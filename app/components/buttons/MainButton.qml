import QtQuick
import Tessellane.Components

// The main action of a page or a message, as it looks on the ground there: a FilledButton, or on a board that of the
// block kit.
FocusScope {
    id: main

    property string text
    property string symbol
    property real textSize: 14
    property int textWeight: 700
    property bool loading: false
    readonly property bool onBoard: Ground.onBoard

    signal clicked()

    // By its address: most pages are no boards, and shall not load what these need.
    function show() {
        if (onBoard)
            look.setSource("BoardButton.qml", {main})
        else
            look.sourceComponent = filled
    }

    implicitWidth: look.implicitWidth
    implicitHeight: look.implicitHeight
    onOnBoardChanged: show()
    Component.onCompleted: show()

    Loader { id: look; anchors.fill: parent; focus: true }
    Component {
        id: filled
        FilledButton {
            focus: true
            text: main.text
            icon.name: main.symbol
            textSize: main.textSize
            textWeight: main.textWeight
            loading: main.loading
            onClicked: main.clicked()
        }
    }
}
