import QtQuick
import Tessellane.Components
import Tessellane.Library

// Finds works by their names, as one types.
TextInputField {
    id: field

    required property LibraryScope scope
    property bool canBeCleared: true

    padding: 10
    size: 14
    iconName: "search"
    iconSize: 18
    onTextEdited: scope.search = text

    // The search also ends elsewhere, as when a folder opens.
    Binding { target: field; property: "text"; value: field.scope.search }

    trailing: IconButton {
        visible: field.canBeCleared && field.length > 0
        implicitWidth: 32
        implicitHeight: 32
        iconSize: 16
        focusPolicy: Qt.TabFocus
        icon.name: "close"
        text: Texts.translate("librarySearchClear")
        onClicked: {
            field.scope.search = ""
            field.forceActiveFocus()
        }
    }
}
