import QtQuick
import Tessellane.Components

// The mascot, which changes its pose once in a while, as long as somebody sees it.
Item {
    id: mascot

    property int pose: 0

    component Pose: Image {
        required property int number

        anchors.fill: parent
        fillMode: Image.PreserveAspectFit
        horizontalAlignment: Image.AlignRight
        sourceSize.width: Math.round(mascot.width * Screen.devicePixelRatio)
        mipmap: true
        opacity: mascot.pose === number ? 1 : 0
        Behavior on opacity {
            NumberAnimation { duration: 420; easing: mascot.pose === number ? Motion.easeOut : Motion.easeIn }
        }
    }
    Pose { number: 0; source: "qrc:/assets/images/cat_peek.webp" }
    Pose { number: 1; source: "qrc:/assets/images/cat_mascot.webp" }

    Timer {
        function newInterval(): int { return 1000 * (40 + Math.floor(Math.random() * 50)) }

        interval: newInterval()
        running: mascot.Sight.isSeen && !Motion.reduced
        repeat: true
        onTriggered: {
            mascot.pose = 1 - mascot.pose
            interval = newInterval()
        }
    }
}
