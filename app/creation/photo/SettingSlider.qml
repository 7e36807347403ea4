import QtQuick
import Tessellane.Components

// A number of which 0 leaves the choice to the program.
Column {
    id: setting

    property alias title: title.text
    property alias value: slider.value
    property alias to: slider.to
    property alias stepSize: slider.stepSize

    signal moved(value: int)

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
            text: slider.value || Texts.translate("imageToPixelStyleAuto")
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
