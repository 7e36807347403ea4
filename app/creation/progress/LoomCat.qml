import QtQuick
import Tessellane.Components

// The cat at its loom, which works while the user waits.
Rectangle {
    implicitWidth: 132
    implicitHeight: width
    radius: width / 2
    color: AppColors.tint(AppColors.accent)

    Image {
        anchors { fill: parent; margins: 0.1 * parent.width }
        source: "qrc:/assets/images/cat_magic_loom.webp"
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
}
