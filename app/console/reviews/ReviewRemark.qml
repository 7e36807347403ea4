import QtQuick
import Tessellane.Components
import Tessellane.Console

// What a moderator has said to his last decision, if anything.
Rectangle {
    id: box

    property string text

    visible: text.trim() !== ""
    implicitHeight: label.height + 16
    radius: 10
    color: AppColors.tint(AppColors.warning)

    ReviewedText {
        id: label
        x: 10
        y: 8
        width: parent.width - 20
        text: Texts.translate("adminRemarkLabel", {remark: box.text})
        size: 13
    }
}
