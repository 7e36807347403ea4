import QtQuick
import Tessellane.Components

// A text in the middle that takes the place of the one before it without a jump.
Item {
    id: view

    required property string text
    property real size: 14
    property int weight: Font.Normal
    property color color: AppColors.textSecondary
    property real arrival: 1

    implicitHeight: present.implicitHeight
    onTextChanged: {
        former.text = present.text
        present.text = text
        change.restart()
    }

    component Line: Label {
        width: view.width
        size: view.size
        font.weight: view.weight
        color: view.color
        leading: 1.4
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    Line {
        id: former
        visible: view.arrival < 1
        opacity: 1 - view.arrival
    }
    Line {
        id: present
        y: 0.1 * height * (1 - view.arrival)
        opacity: view.arrival
    }
    NumberAnimation {
        id: change
        target: view
        property: "arrival"
        from: 0
        to: 1
        duration: Motion.reduced ? 0 : 320
        easing: Motion.easeOutCubic
    }
}
