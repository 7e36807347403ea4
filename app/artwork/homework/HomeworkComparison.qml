import QtQuick
import Tessellane.Community
import Tessellane.Components

// A published work beside what somebody has made of it, as one picture to be sent. All of it grows with its width.
Surface {
    id: card

    required property var artwork
    required property var homework
    required property RemotePicture pattern
    required property RemotePicture photo

    readonly property real unit: width / 360
    readonly property var facts: [
        homework.spentSeconds > 0
            && Texts.translate("homeworkElapsed", {duration: PlainTimes.workTime(homework.spentSeconds)}),
        homework.totalBeads > 0
            && Texts.translate("homeworkBeadCount", {count: homework.totalBeads}),
        homework.brandName.trim()
    ].filter(fact => fact)

    height: 480 * unit
    gradientColors: ["#FFF8F1", "#F7E8DA"]
    gradientEnd: "1,1"

    component Line: Label {
        width: parent?.width ?? 0
        color: "#7D6251"
        elide: Text.ElideRight
    }
    component Side: Item {
        id: side

        required property RemotePicture picture
        property alias text: name.text
        readonly property real radius: 10 * card.unit

        width: (head.width - 10 * card.unit) / 2
        height: parent.height

        Surface {
            id: tab
            width: Math.min(name.implicitWidth + 16 * card.unit, parent.width)
            height: name.implicitHeight + 8 * card.unit
            topLeftRadius: side.radius
            topRightRadius: side.radius
            color: "white"

            Label {
                id: name
                anchors.centerIn: parent
                width: parent.width - 16 * card.unit
                size: 10 * card.unit
                font.weight: 700
                color: "#9A7A63"
                shrinks: true
            }
        }
        Surface {
            anchors { fill: parent; topMargin: tab.height }
            topRightRadius: side.radius
            bottomLeftRadius: side.radius
            bottomRightRadius: side.radius
            color: side.picture.state === RemotePicture.Failed ? "#F1E4D8" : "white"

            PictureView {
                anchors { fill: parent; margins: 6 * card.unit }
                image: side.picture.image
                fit: PictureView.Contain
            }
            LoadingAnimation {
                anchors.centerIn: parent
                visible: side.picture.state === RemotePicture.Loading
                size: 40
            }
            Column {
                anchors.centerIn: parent
                width: parent.width - 8
                visible: side.picture.state === RemotePicture.Failed
                spacing: 4

                Icon {
                    anchors.horizontalCenter: parent.horizontalCenter
                    name: "broken_image"
                    size: 40
                    color: "#C9B5A5"
                }
                TextButton {
                    width: parent.width
                    color: "#7D4F33"
                    text: Texts.translate("artworkRetry")
                    onClicked: side.picture.retry()
                }
            }
        }
    }

    Column {
        id: head
        x: 18 * card.unit
        y: x
        width: parent.width - 2 * x
        spacing: 6 * card.unit

        Line {
            text: Texts.translate("appTitle") + " · " + Texts.translate("homeworkCompareBrandSuffix")
            size: 11 * card.unit
            font { weight: 700; letterSpacing: 1.2 * card.unit }
            color: "#A07A61"
        }
        Line {
            text: card.artwork.title.trim() || Texts.translate("artworkUntitled")
            size: 20 * card.unit
            font.weight: 800
            color: "#493126"
        }
    }
    Row {
        anchors { top: head.bottom; bottom: foot.top; left: head.left; right: head.right }
        anchors { topMargin: 14 * card.unit; bottomMargin: 12 * card.unit }
        spacing: 10 * card.unit

        Side { picture: card.pattern; text: Texts.translate("homeworkCompareOriginal") }
        Side { picture: card.photo; text: Texts.translate("homeworkCompareFinished") }
    }
    Column {
        id: foot
        anchors { bottom: parent.bottom; bottomMargin: 14 * card.unit }
        x: head.x
        width: head.width
        spacing: 8 * card.unit

        Flow {
            width: parent.width
            visible: card.facts.length > 0
            spacing: 6 * card.unit

            Repeater {
                model: card.facts

                Rectangle {
                    required property string modelData

                    width: Math.min(fact.implicitWidth + 16 * card.unit, head.width)
                    height: fact.implicitHeight + 8 * card.unit
                    radius: height / 2
                    color: "#C7FFFFFF"

                    Line {
                        id: fact
                        anchors.centerIn: parent
                        width: parent.width - 16 * card.unit
                        text: parent.modelData
                        size: 10 * card.unit
                        font.weight: 600
                    }
                }
            }
        }
        Line {
            visible: text !== ""
            text: card.homework.content.trim()
            size: 11 * card.unit
            leading: 1.4
            wrapMode: Text.Wrap
            maximumLineCount: 2
        }
        Item {
            width: parent.width
            height: code.height

            Line {
                anchors.verticalCenter: parent.verticalCenter
                width: code.x - 10 * card.unit
                text: Texts.translate("homeworkCompareSlogan")
                size: 11 * card.unit
                font.weight: 600
                color: "#86664F"
                wrapMode: Text.Wrap
            }
            PosterCode {
                id: code
                anchors.right: parent.right
                unit: card.unit
                side: 52
                margin: 4
                link: WebPages.linkInto("/artworks/" + card.artwork.id)
            }
        }
    }
}
