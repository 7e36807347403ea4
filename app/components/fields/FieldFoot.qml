import QtQuick
import Tessellane.Components

// Tells below a field what is wrong with it, and how much room is left in it.
Row {
    id: foot

    property ColorScheme scheme: AppColors
    property alias errorText: errorLabel.text
    property int length: 0
    property int lengthLimit: 0

    visible: errorText !== "" || lengthLimit > 0

    Label {
        id: errorLabel
        width: parent.width - (counter.visible ? counter.width : 0)
        size: 12
        color: foot.scheme.danger
        wrapMode: Text.Wrap
    }
    Label {
        id: counter
        visible: foot.lengthLimit > 0
        text: foot.length + "/" + foot.lengthLimit
        size: 12
        color: foot.scheme.textSecondary
    }
}
