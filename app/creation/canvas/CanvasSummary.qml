import QtQuick
import Tessellane.Components
import Tessellane.Creation

// What the new canvas will be like.
Card {
    id: card

    required property size canvas
    required property var colors

    implicitHeight: board.height + 32
    gradientColors: [AppColors.accentSoft, AppColors.cardBackground]
    gradientEnd: Qt.point(1, 1)

    Item {
        anchors { fill: parent; margins: 1 }
        clip: true

        Surface { // a soft light without an edge
            anchors { right: parent.right; top: parent.top; margins: -10 }
            width: 60
            height: 60
            radius: 30
            shadows: Shadow { color: Theme.shade("#2EFFFFFF", "#05FFFFFF"); blur: 45 }
        }
    }
    Column {
        anchors { left: parent.left; right: board.left; verticalCenter: parent.verticalCenter; margins: 16 }
        spacing: 6

        Label {
            width: parent.width
            text: card.canvas.width + " × " + card.canvas.height
            size: 36
            font.weight: 900
            fontSizeMode: Text.HorizontalFit
            minimumPointSize: 12
        }
        Label {
            width: parent.width
            text: Texts.translate("createCanvasColorGroupTitle", {count: card.colors.length})
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
        ColorDotStrip {
            width: parent.width
            topPadding: 4
            colors: card.colors
        }
    }
    CanvasBoard {
        id: board
        anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
        canvas: card.canvas
    }
}
