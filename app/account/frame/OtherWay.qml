import QtQuick
import Tessellane.Components

// A question, and a button for those who say yes.
Row {
    property alias question: questionLabel.text
    property alias text: button.text

    signal clicked()

    Label {
        id: questionLabel
        anchors.verticalCenter: parent.verticalCenter
        size: 13
        color: AppColors.textSecondary
    }
    TextButton {
        id: button
        implicitHeight: 32
        textSize: 13
        textWeight: 700
        horizontalPadding: 8
        leftPadding: 8
        onClicked: parent.clicked()
    }
}
