import QtQuick
import Tessellane.Components
import Tessellane.Library

// Finds works by their names, as one types.
SearchInputField {
    id: field

    required property LibraryScope scope

    onTextChanged: scope.search = text

    // The search also ends elsewhere, as when a folder opens.
    Binding { target: field; property: "text"; value: field.scope.search }
}
