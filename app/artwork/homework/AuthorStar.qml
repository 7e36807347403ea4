import QtQuick
import Tessellane.Components

// On the picture of a user: he is the author of the work, too.
Surface {
    anchors { right: parent.right; bottom: parent.bottom; margins: -2 }
    width: 16
    height: 16
    radius: 8
    color: "#E6A817"
    borderWidth: 1.5
    borderColor: AppColors.cardBackground

    Icon { anchors.centerIn: parent; name: "star"; size: 10; color: "white" }
}
