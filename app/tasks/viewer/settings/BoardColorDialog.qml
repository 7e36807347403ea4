import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// Lets the user mix a colour of the board, which has it at once. Without an answer, the board has its old one again.
ColorDialog {
    id: dialog

    required property ViewerDisplay display
    // Gives the board a colour: argb => …
    required property var paint

    anchors.centerIn: undefined // beside the board
    x: windowWidth - width - 12
    y: 12
    barrierColor: "transparent"
    Component.onCompleted: display.remember()
    onClosed: if (answer === undefined) display.takeBack()

    Connections {
        target: dialog.mixed
        function onChanged() { dialog.paint(dialog.mixed.argb) }
    }
}
