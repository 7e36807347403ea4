import QtQuick
import Tessellane.Components
import Tessellane.Community

// The size of a work and the number of its colours, each behind its sign.
Row {
    id: facts

    required property var artwork
    // The width it may take.
    required property real room
    property real textSize: 12
    property int textWeight: 400
    property color color: AppColors.textPrimary
    readonly property string size: ArtworkLooks.sizeText(artwork)
    readonly property string colors: ArtworkLooks.colorText(artwork)

    spacing: 4

    component Fact: Label {
        anchors.verticalCenter: parent.verticalCenter
        visible: text !== ""
        size: facts.textSize
        leading: 1.25
        font.weight: facts.textWeight
        color: facts.color
    }

    Icon {
        anchors.verticalCenter: parent.verticalCenter
        visible: facts.size !== ""
        name: "crop_free"
        size: facts.textSize + 1
        color: facts.color
    }
    Fact { text: facts.size }
    Item { width: 1; height: 1; visible: facts.size !== "" && facts.colors !== "" }
    Rectangle {
        anchors.verticalCenter: parent.verticalCenter
        visible: facts.colors !== ""
        width: 6
        height: 6
        radius: 3
        color: "#E99A7A"
    }
    Fact {
        width: Math.min(implicitWidth, facts.room - x)
        text: facts.colors
        elide: Text.ElideRight
        shrinks: true
    }
}
