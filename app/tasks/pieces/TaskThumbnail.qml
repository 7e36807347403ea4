import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// The small picture of a bead task in a frame, which has the colour of the task's state.
Surface {
    id: tile

    property alias taskId: picture.taskId
    property color tone: AppColors.accent
    // With less of a frame, for long rows of small ones.
    property bool isTight: false
    readonly property bool isLarge: width > 60

    implicitWidth: 96
    implicitHeight: width
    radius: isLarge ? 18 : 14
    // Light in both themes, because most patterns have dark outlines.
    color: Qt.tint(Theme.shade("#FFFDF8", "#CFC8D2"), Qt.alpha(tone, isTight ? 0 : 0.12))
    borderWidth: 1
    borderColor: Qt.alpha(tone, isTight ? 0.45 : 0.2)

    TaskPicture { id: picture }

    PictureView {
        anchors { fill: parent; margins: tile.isTight ? 3 : tile.isLarge ? 8 : 6 }
        image: picture.image
        fit: PictureView.Contain
        smooth: false
    }
    Loader {
        anchors.centerIn: parent
        active: picture.isMissing
        sourceComponent: Icon {
            name: "grid_view"
            size: (tile.isTight ? 0.43 : 0.4) * tile.width
            color: tile.isTight ? "#73332B25" : "#59332B25"
        }
    }
}
