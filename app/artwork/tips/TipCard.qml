import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A tip that drifts over the picture of a work.
Surface {
    id: card

    // A Tip.
    required property var modelData
    readonly property string message: modelData.message.trim()
    readonly property bool isShort: Array.from(message).length <= 16
    readonly property color gold: Theme.shade("#8A5A00", "#F2C14E")
    readonly property string name: modelData.isAnonymous ? Texts.translate("tipAnonymousUser") : modelData.nickname

    // The words before and after the amount.
    readonly property var sentence: {
        const place = "\u0001"
        const text = Texts.translate("tipDanmakuNoMessage", {name, amount: place, count: modelData.amount})
        return (text + place).split(place)
    }

    component Words: Label {
        size: 12.5
        font.weight: 700
        color: card.gold
        horizontalAlignment: Text.AlignLeft
        elide: Text.ElideRight
    }

    implicitWidth: Math.max(sentence.implicitWidth, isShort ? 0 : bubble.implicitWidth) + 54
    implicitHeight: words.height + 16
    radius: 16
    color: Qt.alpha(AppColors.cardBackground, 0.9)
    borderWidth: 1
    borderColor: Qt.alpha(AppColors.border, 0.8)
    shadows: CardShadow {}

    Surface {
        x: 10
        y: 8
        width: 24
        height: 24
        radius: 12
        gradientColors: ["#F8D188", "#E09A2B"]
        gradientEnd: Qt.point(1, 1)

        Rectangle {
            anchors { fill: parent; margins: 1.5 }
            radius: width / 2
            color: "#FFF1C9"

            Icon { anchors.centerIn: parent; name: "card_giftcard"; size: 12; color: "#A86500" }
        }
        Loader {
            anchors { fill: parent; margins: 1.5 }
            active: !card.modelData.isAnonymous && card.modelData.avatar !== ""
            sourceComponent: NetworkImageView {
                address: card.modelData.avatar
                radius: width / 2
                opacity: ready ? 1 : 0
            }
        }
    }
    Column {
        id: words
        x: 42
        y: 8
        width: parent.width - x - 12
        spacing: 4

        RowLayout {
            id: sentence
            width: parent.width
            height: 24
            spacing: 5

            Words {
                Layout.fillWidth: true
                Layout.maximumWidth: Math.ceil(implicitWidth)
                text: card.sentence[0].trim()
            }
            ToneLabel {
                text: card.modelData.amount
                tone: card.gold
            }
            Words {
                text: [card.sentence[1].trim(), card.message !== "" && card.isShort ? "“" + card.message + "”" : ""]
                    .filter(part => part !== "").join(" ")
            }
        }
        Label {
            id: bubble
            width: parent.width
            visible: !card.isShort
            text: card.message
            size: 12
            wrapMode: Text.Wrap
            maximumLineCount: 2
            elide: Text.ElideRight
        }
    }
}
