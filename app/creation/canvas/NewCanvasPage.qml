import QtQuick
import Tessellane.Beads
import Tessellane.Components
import Tessellane.Creation
import Tessellane.Editor

// Where a pattern begins: with an empty canvas, or in one of the other ways.
Page {
    id: page

    property alias folder: newCanvas.folder
    // Leaves room for the other ways beside the form, where they can be seen at once.
    readonly property bool isWide: width >= 1064

    Ground.isPaper: true
    ground: WarmBackdrop { anchors.fill: parent }
    breadth: isWide ? Metrics.Broad : Metrics.Narrow
    title: Texts.translate("createCanvasTitle")
    subtitle: Texts.translate("createCanvasSubtitle")
    actions: Item { width: cat.width + 22; height: 1 } // keeps the title clear of the cat

    NewCanvas { id: newCanvas }

    // It looks over the card, which hides the rest of it, up into the bar.
    Item {
        readonly property real roomInBar: 50

        x: parent.width - page.margin - cat.width - 22
        y: -roomInBar - choices.contentY
        width: cat.width
        height: roomInBar + head.height + choices.spacing
        clip: true
        opacity: 1 - choices.contentY / (head.height + choices.spacing)

        Image {
            id: cat
            width: 100
            source: "qrc:/assets/images/cat_peek.webp"
            fillMode: Image.PreserveAspectFit
            mipmap: true
        }
    }
    ScrollingColumn {
        id: choices
        anchors { left: parent.left; right: parent.right; top: parent.top; bottom: foot.top }
        margin: page.margin
        spacing: 16
        bottomPadding: 24

        Item { id: head; width: 1; height: 20 }
        CanvasSummary {
            width: parent.width
            canvas: newCanvas.size
            colors: newCanvas.colors
        }
        Grid {
            width: parent.width
            columns: page.isWide ? 2 : 1
            columnSpacing: 24
            rowSpacing: choices.spacing

            Column {
                width: page.isWide ? 616 : parent.width
                spacing: choices.spacing

                SectionHeading {
                    width: parent.width
                    symbol: "settings"
                    text: Texts.translate("createCanvasBasicInfo")
                }
                Card {
                    width: parent.width
                    height: form.height + 32

                    Column {
                        id: form
                        x: 16
                        y: 16
                        width: parent.width - 32
                        spacing: 14

                        FormRow {
                            width: parent.width
                            symbol: "edit"
                            text: Texts.translate("createCanvasNameLabel")

                            TextInputField {
                                id: nameField
                                width: parent.width
                                padding: 10
                                placeholderText: Texts.translate("createCanvasNameHint")
                                lengthLimit: 40
                                onAccepted: newCanvas.create(text)
                                PersonalText { field: nameField }
                            }
                        }
                        Divider { width: parent.width }
                        FormRow {
                            width: parent.width
                            symbol: "crop"
                            text: Texts.translate("canvasSize")

                            CanvasSizeRow {
                                width: parent.width
                                canvas: newCanvas.size
                                onChosen: canvas => newCanvas.size = canvas
                            }
                        }
                        Divider { width: parent.width }
                        FormRow {
                            width: parent.width
                            symbol: "palette"
                            text: Texts.translate("createCanvasColorSystem")

                            ChoiceChip {
                                width: Math.min(implicitWidth, parent.width)
                                text: InventoryController.systemName
                                icon.name: "expand_more"
                                loading: newCanvas.choosingColors.running
                                onClicked: newCanvas.chooseColorSystem()
                            }
                        }
                        Divider { width: parent.width }
                        FormRow {
                            width: parent.width
                            symbol: "tune"
                            text: Texts.translate("editorOpenModeTitle")

                            ChoiceChips {
                                width: parent.width
                                spacing: 6
                                options: [
                                    {value: "basic", label: Texts.translate("editorOpenModeBasic")},
                                    {value: "advanced", label: Texts.translate("editorOpenModeAdvanced")}
                                ]
                                current: EditorPanels.openMode
                                tick: ChoiceChip.Beside
                                onChosen: mode => EditorPanels.openMode = mode
                            }
                        }
                    }
                }
            }
            Column {
                width: page.isWide ? parent.width - 640 : parent.width
                spacing: choices.spacing

                SectionHeading {
                    width: parent.width
                    symbol: "bolt"
                    text: Texts.translate("createCanvasQuickStartTitle")
                }
                QuickStartPanel { width: parent.width; name: nameField.text }
            }
        }
    }

    Surface {
        id: foot
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 76
        color: AppColors.noteBackground
        shadows: Shadow { color: AppColors.cardShadow; y: -2; blur: 16 }

        Divider { width: parent.width }
        FilledButton {
            anchors.centerIn: parent
            width: parent.width - 2 * Metrics.margin(parent.width)
            implicitHeight: 52
            focus: true
            textSize: 16
            textWeight: 700
            icon.name: "auto_awesome"
            text: Texts.translate("createCanvasTitle")
            onClicked: newCanvas.create(nameField.text)
        }
    }
}
