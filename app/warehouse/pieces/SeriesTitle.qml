import QtQuick
import Tessellane.Components

// Stands above the beads of a series.
Item {
    id: title

    // {series, finish, colorsOfSeries}, with the key of the text that names the finish, if any.
    required property var series

    height: 44

    Row {
        id: texts
        height: parent.height
        spacing: 8

        Surface {
            anchors.verticalCenter: parent.verticalCenter
            width: 28
            height: 28
            radius: 8
            color: AppColors.accentSoft

            Label {
                anchors.centerIn: parent
                text: title.series.series
                size: 14
                font.weight: 800
                color: AppColors.accentStrong
            }
        }
        Surface {
            anchors.verticalCenter: parent.verticalCenter
            visible: title.series.finish !== ""
            width: finish.implicitWidth + 16
            height: 22
            radius: 11
            color: AppColors.accentSoft

            Label {
                id: finish
                anchors.centerIn: parent
                text: title.series.finish ? Texts.translate(title.series.finish) : ""
                size: 11
                font.weight: 700
                color: AppColors.accentStrong
            }
        }
        Label {
            height: parent.height
            text: title.series.colorsOfSeries
            size: 12
            color: AppColors.textSecondary
        }
    }
    Divider {
        anchors { left: texts.right; right: paw.left; margins: 8; verticalCenter: parent.verticalCenter }
    }
    Image {
        id: paw
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: 24
        height: 24
        opacity: 0.6
        source: "qrc:/assets/images/bead_paw.webp"
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
}
