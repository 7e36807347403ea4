import QtQuick
import Tessellane.Components

// A short remark in a pill of its colour.
Rectangle {
    id: pill

    property alias text: label.text
    property alias textSize: label.size
    // Stands before the text.
    property alias symbol: mark.name
    readonly property real symbolRoom: mark.name !== "" ? mark.width + 3 : 0
    property color tone: AppColors.accent
    property real maximumWidth: Infinity

    // Never 0, or a layout would give it no room later on.
    implicitWidth: Math.max(18, Math.min(maximumWidth, symbolRoom + label.implicitWidth + 18))
    implicitHeight: label.implicitHeight + 8
    radius: height / 2
    color: AppColors.tint(tone)

    Icon {
        id: mark
        x: 9
        anchors.verticalCenter: parent.verticalCenter
        visible: name !== ""
        size: 1.2 * label.size
        color: pill.tone
    }
    Label {
        id: label
        x: 9 + pill.symbolRoom
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width - 18 - pill.symbolRoom
        size: 12
        font.weight: 700
        color: pill.tone
        horizontalAlignment: Text.AlignHCenter
        elide: Text.ElideRight
        shrinks: true
    }
}
