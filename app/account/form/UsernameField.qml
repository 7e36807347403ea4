import QtQuick
import Tessellane.Components

// The server knows no user names with other characters.
FormLine {
    name: "username"
    label: Texts.translate("authUsername")
    iconName: "tag"
    inputMethodHints: Qt.ImhNoPredictiveText | Qt.ImhNoAutoUppercase
    filter: text => text.replace(/[^a-zA-Z0-9]/g, "")
}
