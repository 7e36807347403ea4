import QtQuick
import Tessellane.Components

// Ends the list with a word from the sleeping cat.
Item {
    id: footer

    implicitHeight: 110

    Image {
        id: cat
        y: 12
        width: 150
        height: 98
        source: "qrc:/assets/images/task_sleep_cat.webp"
        fillMode: Image.PreserveAspectFit
        mipmap: true
        asynchronous: true
    }
    Label {
        x: 112
        text: "z Z z"
        size: 15
        font.weight: 900
        rotation: -7
        color: Theme.shade("#8A5F36", "#D8B080")
        Accessible.ignored: true
    }
    Surface {
        id: bubble
        anchors { left: cat.right; leftMargin: 18; bottom: cat.bottom; bottomMargin: 10 }
        width: Math.max(0, Math.min(word.implicitWidth + 32, parent.width - 168, 360))
        height: word.height + 24
        radius: 20
        bottomLeftRadius: 8
        color: AppColors.cardBackground
        borderWidth: 1
        borderColor: AppColors.border

        Label {
            id: word
            x: 16
            y: 12
            width: parent.width - 32
            text: Texts.translate("beadTaskFooterMessage")
            size: 13
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
            maximumLineCount: 3
            elide: Text.ElideRight
        }
    }
    Rectangle { // the tail of the bubble
        x: bubble.x - 9
        y: bubble.y + bubble.height - 22
        width: 6
        height: 6
        radius: 3
        color: AppColors.cardBackground
        border { width: 1; color: AppColors.border }
    }
}
