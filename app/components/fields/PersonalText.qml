import QtQuick
import Tessellane.Api

// Empties the field in which it lies when its writer leaves. What a Form or a PersonalObject holds, that forgets itself.
Connections {
    required property Item field

    target: Auth
    function onUserLeft() { field.clear() }
}
