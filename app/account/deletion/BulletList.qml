import QtQuick
import Tessellane.Components

Column {
    id: list

    property var texts: []

    Repeater {
        model: list.texts

        Item {
            required property string modelData

            width: list.width
            height: line.height + 3

            Label { id: bullet; text: "•  "; leading: 1.5; color: AppColors.textSecondary }
            Label {
                id: line
                x: bullet.width
                width: parent.width - x
                text: parent.modelData
                leading: 1.5
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
    }
}
