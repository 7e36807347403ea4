import QtQuick
import Tessellane.Components
import Tessellane.Community

// The size of a work and the number of its colours, each behind its sign.
Row {
    id: facts

    required property var artwork
    // The width it may take.
    required property real room
    property bool startsWithColors: false
    property real textSize: 12
    property int textWeight: 400
    property color color: AppColors.textPrimary

    layoutDirection: startsWithColors ? Qt.RightToLeft : Qt.LeftToRight
    spacing: 9

    component Fact: Row {
        id: fact

        default property alias sign: place.data
        property alias text: label.text
        property real room: Infinity

        spacing: 4
        visible: text !== ""

        Item {
            id: place
            anchors.verticalCenter: parent.verticalCenter
            width: childrenRect.width
            height: childrenRect.height
        }
        Label {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, fact.room - place.width - fact.spacing)
            size: facts.textSize
            leading: 1.25
            font.weight: facts.textWeight
            color: facts.color
            elide: Text.ElideRight
            shrinks: true
        }
    }

    Fact {
        id: size
        text: ArtworkLooks.sizeText(facts.artwork)

        Icon { name: "crop_free"; size: facts.textSize + 1; color: facts.color }
    }
    Fact {
        text: ArtworkLooks.colorText(facts.artwork)
        room: facts.room - (size.visible ? size.width + facts.spacing : 0)

        Rectangle { width: 6; height: 6; radius: 3; color: "#E99A7A" }
    }
}
