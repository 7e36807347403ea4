import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Stands above the beads of a series.
RowLayout {
    id: title

    // {series, finish, colorsOfSeries}, with the key of the text that names the finish, if any.
    required property var series

    height: 44
    spacing: 8

    Surface {
        implicitWidth: 28
        implicitHeight: 28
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
        visible: title.series.finish !== ""
        implicitWidth: finish.implicitWidth + 16
        implicitHeight: 22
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
    Label { text: title.series.colorsOfSeries; size: 12; color: AppColors.textSecondary }
    Divider { Layout.fillWidth: true }
    Image {
        Layout.preferredWidth: 24
        Layout.preferredHeight: 24
        opacity: 0.6
        source: "qrc:/assets/images/bead_paw.webp"
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
}
