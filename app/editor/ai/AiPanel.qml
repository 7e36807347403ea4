import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// What the AI can do for the picture on the canvas.
Rectangle {
    id: panel

    required property AiWorkspace workspace
    readonly property var modes: [
        {value: "generate", icon: "auto_awesome", label: "voziruroModeGenerate", hint: "voziruroGenerateHint",
         shortHint: "voziruroGenerateHintShort", start: "voziruroGenerate"},
        {value: "edit", icon: "brush", label: "voziruroModeEdit", hint: "voziruroEditHint",
         shortHint: "voziruroEditHintShort", start: "voziruroRunEdit"},
        {value: "remove_background", icon: "layers_clear", label: "voziruroModeRemoveBg",
         hint: "voziruroRemoveBgHint", start: "voziruroRemoveBgStart"},
        {value: "reduce_colors", icon: "palette", label: "voziruroModeReduceColors",
         start: "voziruroReduceColorsStart"},
        {value: "correct", icon: "healing", label: "voziruroModeCorrect", hint: "voziruroCorrectHint",
         start: "voziruroCorrectStart"}
    ]
    readonly property var mode: modes.find(mode => mode.value === workspace.mode)
    readonly property string hint: mode.hint ? Texts.translate(mode.hint) : ""
    readonly property bool hasSelection: workspace.selection.width > 0
    readonly property bool canStart: workspace.refusal === "" // else that stands in place of the options
    readonly property bool converts: canStart && mode.value === "generate" && workspace.reference.isChosen
    readonly property bool takesWords: canStart && !converts && (mode.value === "edit" || mode.value === "generate")
    readonly property bool redraws: mode.value === "edit" && hasSelection
    readonly property bool isBusy: workspace.progress !== "" || workspace.words.improving.running
                                   || workspace.reference.picking.running

    function start() {
        starter.forceActiveFocus() // then undo means the canvas again, not the words, and the picture need not wait
        FloatingGuard.settle(workspace.document.drawing, () => workspace.start())
    }
    function takeOldWords() {
        Layers.open("Tessellane.Ai/SchemeHistorySheet", {}, entry => {
            if (!entry)
                return
            workspace.words.take(entry.schemes[entry.selectedIndex].prompt)
            Layers.showToast(Texts.translate("voziruroSchemeApplied"))
        })
    }

    implicitHeight: column.implicitHeight + 16
    color: AiColors.cardBackground

    Connections {
        target: panel.workspace.words
        function onWanted() { field.forceActiveFocus() }
    }

    ColumnLayout {
        id: column
        anchors { left: parent.left; right: parent.right; top: parent.top; margins: 12; topMargin: 8 }
        spacing: 8

        RowLayout {
            spacing: 8

            SourceLayerChip { workspace: panel.workspace }
            Rectangle { implicitWidth: 1; implicitHeight: 20; color: AiColors.border }
            Flickable {
                id: strip
                Layout.fillWidth: true
                Layout.margins: -3 // for the ring of the keyboard
                implicitHeight: tabs.implicitHeight
                contentWidth: tabs.implicitWidth
                boundsBehavior: Flickable.StopAtBounds
                clip: true

                SidewaysWheel { id: wheel; flickable: strip }
                Row {
                    id: tabs
                    padding: 3
                    spacing: 6

                    Repeater {
                        model: panel.modes

                        AiChoiceChip {
                            required property var modelData

                            symbol: modelData.icon
                            text: Texts.translate(modelData.label)
                            selected: modelData.value === panel.workspace.mode
                            onClicked: {
                                panel.workspace.mode = modelData.value
                                wheel.reveal(this, 3)
                            }
                            onActiveFocusChanged: if (activeFocus) wheel.reveal(this, 3)
                        }
                    }
                }
            }
        }
        RowLayout {
            spacing: 8

            AiIconButton {
                visible: panel.takesWords && panel.mode.value === "generate"
                icon.name: "add_photo_alternate"
                text: Texts.translate("voziruroPickReference")
                enabled: !panel.isBusy
                loading: panel.workspace.reference.picking.running
                onClicked: panel.workspace.reference.pick(panel.workspace.region)
            }
            TextInputField {
                id: field
                Layout.fillWidth: true
                visible: panel.takesWords
                size: 13
                padding: 9
                text: panel.workspace.words.text
                placeholderText: {
                    const hint = panel.redraws ? Texts.translate("voziruroEditHintSelection") : panel.hint
                    const fits = !panel.takesWords || letters.advanceWidth(hint) <= width - 2 * padding
                    return fits ? hint : Texts.translate(panel.mode.shortHint)
                }
                scheme: AiColors
                onTextChanged: panel.workspace.words.text = text

                FontMetrics { id: letters; font: field.font }
                onAccepted: panel.start()
            }
            AiIconButton {
                visible: panel.takesWords && panel.mode.value === "generate"
                icon.name: "auto_fix_high"
                text: Texts.translate("voziruroOptimizeTooltip")
                enabled: !panel.isBusy
                loading: panel.workspace.words.improving.running
                onClicked: panel.workspace.words.improve()
            }
            ReferenceThumbnail {
                Layout.fillWidth: true
                visible: panel.converts
                enabled: !panel.isBusy
                workspace: panel.workspace
            }
            AiSliderRow {
                Layout.fillWidth: true
                Layout.preferredHeight: 40 // as high as a button, or the canvas would move
                Layout.minimumHeight: 40 // else it would be that of its lines
                visible: panel.canStart && panel.mode.value === "reduce_colors"
                title: Texts.translate("voziruroMostColors")
                from: 2
                to: 64
                value: panel.workspace.colorCount
                onMoved: value => panel.workspace.colorCount = value
            }
            Label {
                Layout.fillWidth: true
                visible: !panel.takesWords && !panel.converts && text !== ""
                text: panel.canStart ? panel.hint : Texts.translate(panel.workspace.refusal)
                size: 13
                color: AiColors.textSecondary
                wrapMode: Text.Wrap
                maximumLineCount: 2
            }
            AiPrimaryButton {
                id: starter

                readonly property bool entryId: panel.workspace.progress !== "" // then it stops what the first press began

                icon.name: panel.mode.icon
                text: Texts.translate(panel.converts ? "voziruroConvert"
                                      : panel.redraws ? "voziruroRedrawSelection" : panel.mode.start)
                enabled: panel.canStart
                onClicked: panel.start()
            }
        }
        RowLayout {
            spacing: 8

            AiIconButton {
                icon.name: "history"
                text: Texts.translate("voziruroSchemeHistory")
                onClicked: panel.takeOldWords()
            }
            AiIconButton {
                icon.name: "folder_open"
                text: Texts.translate("voziruroHistoryTitle")
                onClicked: Router.push("voziruroHistory", {}, true)
            }
            AiIconButton {
                icon.name: "tune"
                text: Texts.translate("voziruroConfigTitle")
                onClicked: Layers.open("Tessellane.Editor/AiSettingsSheet")
            }
            Label {
                visible: panel.hasSelection && panel.workspace.progress === ""
                text: Texts.translate("voziruroSummarySelection",
                                      {w: panel.workspace.selection.width, h: panel.workspace.selection.height})
                size: 12
                color: AiColors.textSecondary
            }
            Item { Layout.fillWidth: true }
            ProgressRing { visible: progress.visible; size: 16; color: AiColors.accentText }
            Label {
                id: progress
                Layout.maximumWidth: implicitWidth + 1
                Layout.fillWidth: true
                visible: text !== ""
                text: panel.workspace.progress
                size: 12
                color: AiColors.textPrimary
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            AiSecondaryButton {
                visible: progress.visible
                text: Texts.translate("cancel")
                color: AiColors.danger
                onClicked: panel.workspace.giveUp()
            }
            AiSecondaryButton {
                visible: !progress.visible && panel.workspace.hasResult
                icon.name: "image"
                text: Texts.translate("voziruroShowResult")
                color: AiColors.positive
                onClicked: panel.workspace.showResult()
            }
        }
    }
}
