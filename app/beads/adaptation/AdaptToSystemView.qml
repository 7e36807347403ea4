import QtQuick
import QtQuick.Layouts
import Tessellane.Beads
import Tessellane.Components

// Shows a pattern in the colours of the active brand, and lets the user set how its colours are matched.
FocusScope {
    id: view

    property var document
    property bool isImport: false
    // What stands above, if the user shall know something else than usual.
    property string hint

    signal applied(document: var)

    function chooseFor(row: var) {
        const title = Texts.translate("beadAdaptReplaceTarget", {code: row.sourceCode})
        Layers.open("Tessellane.Beads/BeadCodePickerSheet",
                    {title, colors: adaptation.targetColors, current: row.targetCode},
                    code => { if (code) adaptation.choose(row.sourceCode, code) })
    }

    PatternAdaptation {
        id: adaptation
        onFinished: document => view.applied(document)
    }
    Component.onCompleted: adaptation.open(document)

    ColumnPane {
        anchors.bottomMargin: foot.height
        focus: false // the main button has it

        Label {
            width: parent.width
            visible: !adaptation.isImpossible
            text: view.hint || Texts.translate(!adaptation.hasOtherBeads ? "beadAdaptSameBeads"
                                               : view.isImport ? "beadAdaptImportHint" : "beadAdaptHint")
            leading: 1.4
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
        TargetCard {
            width: parent.width
            target: adaptation.target
        }
        EmptyStateView {
            width: parent.width
            topPadding: 40
            visible: adaptation.isImpossible
            icon: "palette"
            title: Texts.translate("beadAdaptImpossible")
            subtitle: Texts.translate("beadAdaptImpossibleHint")
        }
        Column {
            id: match

            readonly property var ways: [
                {value: "euclidean", label: Texts.translate("beadAdaptEuclidean"), hint: "beadAdaptEuclideanDesc"},
                {value: "weighted", label: Texts.translate("beadAdaptWeighted"), hint: "beadAdaptWeightedDesc"},
                {value: "ciede2000", label: "CIEDE2000", hint: "beadAdaptCiede2000Desc"}
            ]

            width: parent.width
            visible: !adaptation.isImpossible
            spacing: 8

            SettingTitle { text: Texts.translate("toolOptColorMatchAlgorithm") }
            ChoiceChips {
                width: parent.width
                options: match.ways
                current: adaptation.options.algorithm
                onChosen: algorithm => adaptation.change({algorithm})
            }
            Label {
                width: parent.width
                text: Texts.translate(match.ways.find(way => way.value === adaptation.options.algorithm).hint)
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        Card {
            width: parent.width
            height: rare.height + 8
            visible: !adaptation.isImpossible

            Column {
                id: rare

                readonly property int threshold: adaptation.options.rareThreshold

                anchors { left: parent.left; right: parent.right; margins: 8; verticalCenter: parent.verticalCenter }

                OptionRow {
                    icon.name: "auto_fix_high"
                    text: Texts.translate("editorRemoveNoise")
                    isSwitch: true
                    isOn: adaptation.options.mergeRareColors
                    onClicked: adaptation.change({mergeRareColors: !isOn})
                }
                RowLayout {
                    width: parent.width
                    visible: adaptation.options.mergeRareColors
                    spacing: 4

                    Label {
                        Layout.fillWidth: true
                        Layout.leftMargin: 8
                        text: Texts.translate("beadAdaptNoiseThreshold", {threshold: rare.threshold})
                        size: 13
                        color: AppColors.textSecondary
                        wrapMode: Text.Wrap
                    }
                    IconButton {
                        icon.name: "remove"
                        text: Texts.translate("beadAdaptLess")
                        enabled: rare.threshold > 1
                        onClicked: adaptation.change({rareThreshold: rare.threshold - 1})
                    }
                    Label {
                        Layout.preferredWidth: 24
                        text: rare.threshold
                        font.weight: 700
                        horizontalAlignment: Text.AlignHCenter
                    }
                    IconButton {
                        icon.name: "add"
                        text: Texts.translate("beadAdaptMore")
                        enabled: rare.threshold < 50
                        onClicked: adaptation.change({rareThreshold: rare.threshold + 1})
                    }
                }
            }
        }
        Column {
            width: parent.width
            visible: !adaptation.isImpossible
            spacing: 8

            SettingTitle { text: Texts.translate("exportImageRealtimePreview") }
            Item {
                width: parent.width
                height: preview.height

                ComparePreview {
                    id: preview
                    width: parent.width
                    pictureHeight: 220
                    canvas: adaptation.size
                    before: adaptation.before
                    after: adaptation.after
                }
                ProgressRing {
                    anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 94 }
                    size: 32
                    visible: !adaptation.hasResult
                }
            }
            Label {
                width: parent.width
                visible: text !== ""
                text: adaptation.changeTextKey && Texts.translate(adaptation.changeTextKey)
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        Column {
            id: changes

            readonly property var rows: adaptation.rows

            width: parent.width
            visible: adaptation.hasResult
            spacing: 4

            SettingTitle { text: Texts.translate("beadAdaptMappingTitle") }
            Label {
                width: parent.width
                text: {
                    if (changes.rows.length === 0)
                        return Texts.translate("beadAdaptNoMapping")
                    const {usedColorCount, mergedColorCount, changedPixelCount} = adaptation
                    return Texts.translate("beadAdaptUsedColors", {count: usedColorCount})
                        + (mergedColorCount > 0 ? Texts.translate("beadAdaptMergedNoise",
                                                                  {colors: mergedColorCount, pixels: changedPixelCount})
                                                : "")
                }
                wrapMode: Text.Wrap
            }
            Label {
                width: parent.width
                bottomPadding: 4
                visible: changes.rows.length > 0
                text: Texts.translate("beadAdaptManualHint")
                size: 13
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
            Repeater {
                model: changes.rows.length // the rows stay, and the focus with them

                MappingRow {
                    required property int index

                    width: changes.width
                    mapping: changes.rows[index]
                    onClicked: view.chooseFor(mapping)
                }
            }
            Label {
                leftPadding: 12
                visible: adaptation.hiddenRowCount > 0
                text: `+${adaptation.hiddenRowCount} …`
                color: AppColors.textSecondary
            }
        }
    }
    PageFoot {
        id: foot
        focus: true
        text: Texts.translate(view.isImport ? "beadImportTitle" : "beadAdaptApply")
        canGoOn: adaptation.hasResult
        loading: adaptation.isWanted
        onClicked: adaptation.finish()
    }
}
