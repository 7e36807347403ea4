import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Looks for works in a collection, in the place of its title.
FocusScope {
    id: search

    signal submitted(text: string)
    signal cancelled()

    Component.onCompleted: field.forceActiveFocus()
    Keys.onEscapePressed: cancelled()

    RowLayout {
        anchors { fill: parent; leftMargin: 16; rightMargin: 8 }
        spacing: 10

        SearchInputField {
            id: field
            Layout.fillWidth: true
            placeholderText: Texts.translate("collectionSearchHint")
            onAccepted: search.submitted(text)
        }
        TextButton {
            text: Texts.translate("cancel")
            onClicked: search.cancelled()
        }
    }
}
