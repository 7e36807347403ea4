import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Tasks

// The beads of one colour, below the name of its brand if it is the first of that.
Column {
    id: view

    // A ShownRequirementRow.
    required property var modelData
    required property RequirementColors colors
    readonly property var row: modelData.row
    readonly property bool isExpanded: modelData.hasShares && colors.expanded.includes(modelData.id)
    readonly property color statusColor: ({
        enough: AppColors.success, insufficient: AppColors.warning, notStocked: AppColors.danger,
        notPaletteColor: AppColors.accent
    })[row.status] ?? AppColors.textSecondary

    function figures(): var {
        return [
            {text: Texts.translate("beadRequirementRequired", {count: row.required}), color: AppColors.textPrimary},
            row.done > 0 && {text: Texts.translate("beadRequirementDone", {count: row.done})},
            row.remaining > 0 && {text: Texts.translate("beadRequirementRemaining", {count: row.remaining}),
                                  color: AppColors.accent},
            {text: row.stock === undefined ? Texts.translate("beadRequirementStatusUnknownStock")
                                           : Texts.translate("beadRequirementStock", {count: row.stock})},
            row.shortage > 0 && {text: Texts.translate("beadRequirementGap", {count: row.shortage}),
                                 color: AppColors.danger}
        ].filter(figure => figure)
    }

    RowLayout {
        width: parent.width
        height: 44
        visible: view.modelData.brand !== ""
        spacing: 8

        Icon { name: "layers"; size: 18 }
        Label {
            Layout.fillWidth: true
            text: view.modelData.brand
            font.weight: 800
            elide: Text.ElideRight
            Accessible.role: Accessible.Heading
        }
        Label {
            text: Texts.translate("editorColorCount", {count: view.modelData.colorsOfBrand}) + " · "
                  + Texts.translate("beadRequirementRemaining", {count: view.modelData.beadsOfBrand})
            size: 12
            color: AppColors.textSecondary
        }
    }
    RowLayout {
        width: parent.width
        spacing: 12

        TapHandler {
            enabled: view.modelData.hasShares
            onTapped: view.colors.toggle(view.modelData.id)
        }
        Swatch {
            id: swatch
            Layout.topMargin: 8
            Layout.bottomMargin: 8
            size: 40
            color: view.row.hex

            Label {
                anchors.centerIn: parent
                text: view.row.code.slice(-4)
                size: 9
                font.weight: 800
                color: Ink.on(swatch.color)
                Accessible.ignored: true // stands beside it in full
            }
        }
        ColumnLayout {
            Layout.topMargin: 8
            Layout.bottomMargin: 8
            spacing: 2

            RowLayout {
                spacing: 8

                Label {
                    text: view.row.code
                    size: 15
                    font.weight: 800
                }
                ToneLabel {
                    Layout.maximumWidth: 180
                    text: Texts.translate(view.modelData.statusTextKey)
                    textSize: 11
                    tone: view.statusColor
                }
            }
            Flow {
                Layout.fillWidth: true

                Repeater {
                    model: view.figures()

                    Label {
                        required property var modelData

                        rightPadding: 12
                        text: modelData.text
                        size: 12.5
                        color: modelData.color ?? AppColors.textSecondary
                    }
                }
            }
        }
        IconButton {
            visible: view.modelData.hasShares
            icon.name: view.isExpanded ? "expand_less" : "expand_more"
            text: Texts.translate("beadRequirementTaskBreakdown")
            onClicked: view.colors.toggle(view.modelData.id)
        }
    }
    Loader {
        x: 52
        width: parent.width - x
        active: view.isExpanded
        visible: active
        sourceComponent: Rectangle {
            implicitHeight: shares.height + 20
            radius: 12
            color: AppColors.panelBackground

            Column {
                id: shares
                x: 12
                y: 10
                width: parent.width - 24
                spacing: 4

                Repeater {
                    model: view.colors.sharesOf(view.row)

                    RowLayout {
                        required property var modelData

                        width: shares.width
                        spacing: 8

                        Label {
                            Layout.fillWidth: true
                            text: parent.modelData.title || Texts.translate("beadRequirementUnnamedTask")
                            size: 12.5
                            elide: Text.ElideRight
                        }
                        Label {
                            text: Texts.translate("beadRequirementRemaining", {count: parent.modelData.remaining})
                            size: 12.5
                            color: AppColors.textSecondary
                        }
                    }
                }
            }
        }
    }
    Item { width: 1; height: 4 }
    Divider { x: 52; width: parent.width - x }
}
