import QtQuick
import Tessellane.Components

// Switches a feed to the people whom the user follows.
Pressable {
    id: pill

    property bool selected: false
    readonly property color inkColor: selected ? "white" : AppColors.textPrimary

    text: Texts.translate("myInteractionsTabFollowing")
    verticalPadding: 5
    focusRadius: 26
    Accessible.checkable: true
    Accessible.checked: selected

    contentItem: RaisedFace {
        implicitWidth: line.implicitWidth + 24
        implicitHeight: 42
        radius: 26
        pressed: pill.looksPressed

        Surface {
            anchors.fill: parent
            radius: parent.radius
            gradientColors: ["#8B4BEB", "#7A47F1"]
            gradientEnd: Qt.point(1, 1)
            opacity: pill.selected ? 1 : 0
            Behavior on opacity { NumberAnimation { duration: Motion.quick; easing: Motion.easeOutCubic } }
        }
        Row {
            id: line
            anchors.centerIn: parent
            spacing: 5
            Icon { name: "people"; size: 15; color: pill.inkColor; anchors.verticalCenter: parent.verticalCenter }
            Label { text: pill.text; size: 13; leading: 1; font.weight: 800; color: pill.inkColor }
        }
    }
}
