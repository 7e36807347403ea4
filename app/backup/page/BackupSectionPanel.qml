import QtQuick
import Tessellane.Components

// One of the groups on the page, from top to bottom.
Surface {
    default property alias content: column.data
    property alias spacing: column.spacing

    width: parent.width
    height: column.height + 32
    radius: 16
    color: AppColors.cardBackground
    borderWidth: 1
    borderColor: Qt.alpha(AppColors.border, 0.6)

    Column {
        id: column
        x: 16
        y: 16
        width: parent.width - 2 * x
    }
}
