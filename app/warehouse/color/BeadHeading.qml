import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Tells whose stock a sheet is about. What is written into it stands at the end.
RowLayout {
    id: heading

    required property var bead
    required property string title
    property string subtitle

    spacing: 12

    Swatch {
        size: 46
        radius: 12
        color: heading.bead.hex

        Label {
            anchors { fill: parent; margins: 3 }
            text: heading.bead.code
            size: 12
            font.weight: 800
            fontSizeMode: Text.HorizontalFit
            minimumPointSize: 4
            horizontalAlignment: Text.AlignHCenter
            color: Ink.on(parent.color)
        }
    }
    ColumnLayout {
        spacing: 2

        Label {
            Layout.fillWidth: true
            text: heading.title
            size: 16
            font.weight: 700
            wrapMode: Text.Wrap
        }
        Label {
            Layout.fillWidth: true
            text: heading.subtitle
            size: 12.5
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
}
