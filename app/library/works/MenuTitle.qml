import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Tells whose menu it is.
RowLayout {
    id: title

    property string name
    property string detail

    spacing: 10

    Label {
        Layout.fillWidth: true
        Layout.preferredWidth: 80
        Layout.preferredHeight: 34
        Layout.leftMargin: 12
        text: title.name
        size: 13
        font.weight: 700
        elide: Text.ElideRight
    }
    Label {
        Layout.rightMargin: 12
        text: title.detail
        size: 11.5
        color: AppColors.textSecondary
    }
}
