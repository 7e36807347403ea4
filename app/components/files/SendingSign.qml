import QtQuick
import Tessellane.Components

// Tells above the foot of a form which of its photos is on its way.
Surface {
    id: sign

    required property PhotoList photos // none for a form without any
    // For when none is.
    property string otherwise

    anchors { bottom: parent.bottom; bottomMargin: 12; horizontalCenter: parent.horizontalCenter }
    width: label.implicitWidth + 32
    height: 34
    visible: label.text !== ""
    radius: 17
    color: AppColors.cardBackground
    borderWidth: 1
    borderColor: AppColors.border
    shadows: CardShadow {}

    Label {
        id: label
        anchors.centerIn: parent
        text: sign.photos?.sendingNumber > 0
            ? Texts.translate("homeworkUploadingProgress",
                              {current: sign.photos.sendingNumber, total: sign.photos.count})
            : sign.otherwise
        size: 13
        font.weight: 600
    }
}
