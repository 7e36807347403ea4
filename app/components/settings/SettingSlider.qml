import QtQuick
import Tessellane.Components

// A number to set, with its name and what it means above.
Column {
    id: setting

    property alias title: title.text
    property alias value: slider.value
    property alias from: slider.from
    property alias to: slider.to
    property alias stepSize: slider.stepSize
    property string valueText: Math.round(value)

    signal moved(value: real)

    Item {
        width: parent.width
        height: title.height

        SettingTitle {
            id: title
            width: parent.width - number.width - 12
        }
        Label {
            id: number
            anchors { right: parent.right; baseline: title.baseline }
            text: setting.valueText
            color: AppColors.textSecondary
        }
    }
    Slider {
        id: slider
        width: parent.width
        height: 32
        text: title.text
        onMoved: setting.moved(value)
    }
}
