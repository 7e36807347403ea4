import QtQuick
import Tessellane.Components

// A symbol by its Material name, such as "home" or "grid_view".
Text {
    property string name
    property real size: 24
    property bool outlined: false

    text: name
    width: size
    height: size
    color: AppColors.accent
    font.family: outlined ? "Material Icons Outlined" : "Material Icons Round"
    font.pointSize: size * 0.75
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
    textFormat: Text.PlainText
}
