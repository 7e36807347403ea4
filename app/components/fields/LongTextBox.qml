import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// A field for a long text, such as a pasted list. It grows with its text for a while, then it scrolls.
Flickable {
    property alias text: field.text
    property alias placeholderText: field.placeholderText
    property alias fewestLines: field.fewestLines
    required property int mostLines

    function start() {
        field.forceActiveFocus()
        returnToBounds() // its first look at the caret comes before the padding
    }
    function write(text: string) {
        field.text = text
        field.cursorPosition = field.length
    }

    implicitHeight: Math.min(field.implicitHeight, mostLines * 1.5 * field.size + 2 * field.padding)
    boundsBehavior: Flickable.StopAtBounds
    clip: true
    T.ScrollBar.vertical: ThinScrollBar {}

    T.TextArea.flickable: TextBox { id: field }
}
