import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Creation

// Where the user says what he would like to build, and how large.
FocusScope {
    id: view

    required property TextPattern maker
    required property PatternIdeas ideas

    focus: true

    ScrollingColumn {
        anchors { left: parent.left; right: parent.right; top: parent.top; bottom: foot.top }
        margin: Metrics.margin(width)
        bottomPadding: 24
        spacing: 16

        // The cat looks over the card below, which hides the rest of it.
        Item {
            width: parent.width
            height: 32

            SparkStrokes { x: -12; y: parent.height + 3 }
            RotatedDecoration {
                anchors { right: parent.right; rightMargin: 90 }
                y: 10
                sticker: "task_deco_heart_pink"
                size: 18
                rotation: -14
            }
            Image {
                anchors { right: parent.right; rightMargin: 18 }
                width: 64
                source: "qrc:/assets/images/cat_peek.webp"
                fillMode: Image.PreserveAspectFit
                mipmap: true
            }
        }
        Card {
            width: parent.width
            height: words.height + 32

            Column {
                id: words
                x: 16
                y: 16
                width: parent.width - 32
                spacing: 12

                SectionHeading {
                    width: parent.width
                    symbol: "edit"
                    text: Texts.translate("textToPixelInputLabel")
                }
                TextBox {
                    id: field
                    width: parent.width
                    focus: true
                    size: 16
                    lengthLimit: 100
                    placeholderText: Texts.translate("textToPixelInputHint")
                    text: view.maker.words
                    onTextChanged: view.maker.words = text
                    Component.onCompleted: cursorPosition = length
                }
                RowLayout {
                    width: parent.width

                    TextButton {
                        Layout.leftMargin: -8
                        horizontalPadding: 16
                        textSize: 13
                        text: Texts.translate("voziruroSchemeHistoryTitle")
                        onClicked: Layers.open("Tessellane.Ai/SchemeHistorySheet", {},
                                               entry => { if (entry) view?.maker.takeUp(entry) })
                    }
                    Item { Layout.fillWidth: true }
                    Label {
                        text: `${field.length} / ${field.lengthLimit}`
                        size: 12
                        color: field.length < field.lengthLimit ? AppColors.textSecondary : AppColors.danger
                    }
                }
            }
        }
        SectionHeading {
            width: parent.width
            symbol: "crop"
            text: Texts.translate("canvasSize")
        }
        ChoiceChips {
            width: parent.width
            spacing: 8
            options: [32, 40, 48, 52, 64].map(side => ({value: side, label: `${side} × ${side}`}))
            current: view.maker.size.width
            tick: ChoiceChip.AtCorner
            onChosen: side => view.maker.size = Qt.size(side, side)
        }
        RowLayout {
            width: parent.width

            SectionHeading {
                Layout.fillWidth: true
                symbol: "lightbulb"
                text: Texts.translate("textToPixelExamples")
            }
            Pressable {
                id: others

                property int times: 0

                padding: 8
                pressedOpacity: 0.65
                enabled: !view.ideas.refreshing.running
                text: Texts.translate("textToPixelRefreshIdeas")
                onClicked: {
                    ++times
                    view.ideas.refresh()
                }

                contentItem: Row {
                    spacing: 6

                    RefreshSpinIcon {
                        anchors.verticalCenter: parent.verticalCenter
                        color: AppColors.accent
                        spinning: view.ideas.refreshing.running
                        restingTurns: others.times / 2
                    }
                    Label {
                        anchors.verticalCenter: parent.verticalCenter
                        text: others.text
                        size: 13
                        font.weight: 600
                        color: AppColors.accent
                    }
                }
            }
        }
        Flow {
            width: parent.width
            spacing: 8

            Repeater {
                model: view.ideas.ideas

                IdeaChip {
                    required property var modelData

                    width: Math.min(implicitWidth, parent.width)
                    text: modelData.title
                    picture: modelData.icon
                    onClicked: { // so that one can take back what was there
                        field.remove(0, field.length)
                        field.insert(0, modelData.description)
                    }
                }
            }
        }
    }

    Item {
        id: foot
        anchors.bottom: parent.bottom
        width: parent.width
        height: 96

        FootGround {}
        FilledButton {
            id: button
            anchors.horizontalCenter: parent.horizontalCenter
            y: 14
            width: parent.width - 2 * Metrics.margin(parent.width)
            implicitHeight: 48
            textSize: 16
            textWeight: 700
            icon.name: "auto_awesome"
            text: Texts.translate("textToPixelGeneratePattern")
            loading: view.maker.describing.running
            onClicked: view.maker.start()
        }
        Row {
            anchors { top: button.bottom; topMargin: 8; horizontalCenter: parent.horizontalCenter }
            spacing: 5

            Image {
                anchors.verticalCenter: parent.verticalCenter
                visible: !button.loading
                width: 16
                height: 16
                source: "qrc:/assets/images/credit_gem.png"
                mipmap: true
            }
            Label {
                text: button.loading ? Texts.translate("voziruroParsingIntent")
                                     : Texts.translate("textToPixelConsumeCredits", {count: view.maker.cost})
                size: 12
                color: AppColors.textSecondary
            }
        }
    }
}
