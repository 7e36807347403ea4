import QtQuick
import Tessellane.Components

// A label that is bold at times. As wide as `steadyWidth`, it moves nothing beside it then.
Label {
    id: label

    readonly property real steadyWidth: Math.ceil(Math.max(implicitWidth, bold.implicitWidth))

    horizontalAlignment: Text.AlignHCenter
    elide: Text.ElideRight

    Text {
        id: bold
        visible: false
        text: label.text
        textFormat: Text.PlainText
        font { pointSize: label.font.pointSize; weight: 700 }
    }
}
