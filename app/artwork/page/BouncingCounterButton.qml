import QtQuick
import Tessellane.Components

// A small picture above a count, an outline until it is active. It bounces when tapped and when it becomes active.
BareButton {
    id: button

    property url picture
    property url outline
    property int count: 0
    property bool active: false
    property color activeColor: AppColors.accent

    text: count
    implicitWidth: Math.max(25, number.implicitWidth)
    implicitHeight: 27 + number.implicitHeight
    focusRadius: 6
    Accessible.checkable: true
    Accessible.checked: active

    onActiveChanged: if (active) bounce.restart()
    Component.onCompleted: bounce.complete() // one that was active before rests
    onClicked: bounce.restart()

    contentItem: Item {
        Image {
            id: image

            objectName: "picture"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 25
            height: 25
            source: button.active ? button.picture : button.outline
            fillMode: Image.PreserveAspectFit

            component Grow: NumberAnimation { target: image; property: "scale" }
            component Turn: NumberAnimation { target: image; property: "rotation" }

            ParallelAnimation {
                id: bounce

                SequentialAnimation {
                    Grow { from: 1; to: 1.4; duration: 144; easing: Motion.easeOutCubic }
                    Grow { to: 0.92; duration: 129; easing: Motion.easeInOutQuad }
                    Grow { to: 1; duration: 107; easing: Motion.easeOutQuad }
                }
                SequentialAnimation {
                    Turn { from: 0; to: -5.16; duration: 133; easing: Motion.easeOut }
                    Turn { to: 3.44; duration: 133; easing: Motion.easeInOut }
                    Turn { to: 0; duration: 114; easing: Motion.easeOut }
                }
            }
        }
        Label {
            id: number

            anchors { horizontalCenter: parent.horizontalCenter; top: image.bottom; topMargin: 2 }
            text: button.count
            size: 11
            font.weight: 800
            color: button.active ? button.activeColor : AppColors.textSecondary
        }
    }
}
