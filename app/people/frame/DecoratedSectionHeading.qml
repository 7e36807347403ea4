import QtQuick
import Tessellane.Components

// The heading of a part of a decorated page, with a bar before it.
Item {
    id: heading

    property alias text: title.text
    property alias hint: hintLabel.text

    implicitWidth: title.x + title.implicitWidth
    implicitHeight: hintLabel.visible ? hintLabel.y + hintLabel.height : title.height

    Surface {
        anchors.verticalCenter: title.verticalCenter
        width: 4
        height: 17
        radius: 2
        gradientColors: AppColors.mainGradient
    }
    Label {
        id: title
        x: 12
        width: parent.width - x
        size: 17
        font { weight: 900; letterSpacing: 0.2 }
        elide: Text.ElideRight
        Accessible.role: Accessible.Heading
    }
    Label {
        id: hintLabel
        anchors { left: title.left; right: title.right; top: title.bottom; topMargin: 4 }
        visible: text !== ""
        size: 12
        font.weight: 500
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}
