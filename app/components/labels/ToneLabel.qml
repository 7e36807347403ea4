import QtQuick
import Tessellane.Components

// A short remark in a pill of its colour.
Rectangle {
    id: pill

    property alias text: label.text
    property alias textSize: label.size
    property color tone: AppColors.accent
    property real maximumWidth: Infinity

    // Never 0, or a layout would give it no room later on.
    implicitWidth: Math.max(18, Math.min(maximumWidth, label.implicitWidth + 18))
    implicitHeight: label.implicitHeight + 8
    radius: height / 2
    color: AppColors.tint(tone)

    Label {
        id: label
        anchors.centerIn: parent
        width: parent.width - 18
        size: 12
        font.weight: 700
        color: pill.tone
        horizontalAlignment: Text.AlignHCenter
        elide: Text.ElideRight
        shrinks: true
    }
}
