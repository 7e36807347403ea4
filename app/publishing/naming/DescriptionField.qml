import QtQuick
import Tessellane.Components

// A few words about an artwork, an album or a collection.
Column {
    id: field

    property string label
    property string errorText
    property alias text: box.text
    property alias placeholderText: box.placeholderText
    property alias fewestLines: box.fewestLines
    property alias lengthLimit: box.lengthLimit

    spacing: 6

    Label {
        text: field.label
        size: 12
        color: box.invalid ? AppColors.danger : box.activeFocus ? AppColors.accent : AppColors.textSecondary
    }
    TextBox {
        id: box
        width: parent.width
        size: 16
        invalid: field.errorText !== ""
        Accessible.name: field.label
    }
    Label {
        width: parent.width
        visible: box.invalid
        text: field.errorText
        size: 12
        color: AppColors.danger
        wrapMode: Text.Wrap
    }
}
