import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Looks for works or albums by the words that the user sends, in the place of a page's own bar.
FocusScope {
    id: bar

    property alias placeholderText: field.placeholderText
    // Stands before the field.
    default property alias leading: start.data

    // Without any words, all are wanted again.
    signal submitted(text: string)
    signal cancelled()

    implicitHeight: 60
    Component.onCompleted: field.forceActiveFocus()
    Keys.onEscapePressed: cancelled()

    RowLayout {
        anchors { fill: parent; leftMargin: 16; rightMargin: 8 }
        spacing: 10

        Row { id: start; visible: children.length > 0 }
        SearchInputField {
            id: field
            Layout.fillWidth: true
            focus: true
            onAccepted: bar.submitted(text)
            onTextChanged: if (text === "") bar.submitted("")
        }
        TextButton {
            text: Texts.translate("cancel")
            onClicked: bar.cancelled()
        }
    }
}
