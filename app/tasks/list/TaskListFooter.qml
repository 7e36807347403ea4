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
    Rectangle {
        id: tail
        x: bubble.x - width / 2
        y: bubble.y + bubble.height - 20
        width: 10
        height: 10
        color: bubble.color
        border { width: 1; color: AppColors.border }
        antialiasing: true
        transform: [
            Rotation { angle: 45; origin { x: 5; y: 5 } },
            Scale { xScale: 1.7; origin.x: 5 }
        ]
    }
    Surface {
        id: bubble
        anchors { left: cat.right; leftMargin: 18; bottom: cat.bottom; bottomMargin: 10 }
        width: Math.max(0, Math.min(word.implicitWidth + 32, parent.width - 168, 360))
        height: word.height + 24
        radius: 20
        bottomLeftRadius: 8
        color: AppColors.noteBackground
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
    Rectangle { // the bubble is open to its tail
        x: bubble.x
        y: tail.y - 1
        width: 1
        height: tail.height + 2
        color: bubble.color
    }
}
