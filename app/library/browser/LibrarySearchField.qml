import QtQuick
import Tessellane.Components

// Finds works or albums by their names, as one types.
SearchInputField {
    id: field

    // Whatever has a `search`.
    required property QtObject scope

    onTextChanged: scope.search = text

    // The search also ends elsewhere, as when a folder opens.
    Binding { target: field; property: "text"; value: field.scope.search }
}
