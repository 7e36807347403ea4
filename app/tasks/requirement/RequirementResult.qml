import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Tasks

// The colours that tasks need, and the ways to take them along.
FocusScope {
    id: view

    // A Requirement.
    required property var requirement

    signal stockWanted()

    function chooseCopy(button: Item) {
        const {colors, required, shortageColors, shortage} = requirement.totals
        Layers.open("Tessellane.Components/ActionMenu", {
            parent: button,
            above: true,
            title: Texts.translate("beadRequirementCopyOptionsSubtitle"),
            entries: [
                {value: "full", icon: "receipt_long", label: Texts.translate("beadRequirementCopyModeFull"),
                 hint: Texts.translate("beadRequirementCopyModeFullDesc")},
                {value: "shortage", icon: "warning_amber", label: Texts.translate("beadRequirementCopyModeShortage"),
                 hint: shortageColors > 0
                     ? Texts.translate("beadRequirementCopyShortageSummary", {colors: shortageColors, beads: shortage})
                     : Texts.translate("beadRequirementCopyNoShortage")},
                {value: "required", icon: "shopping_basket", label: Texts.translate("beadRequirementCopyModeRequired"),
                 hint: Texts.translate("beadRequirementCopySummary", {colors, beads: required})}
            ]
        }, what => { if (what) content.copy(what) })
    }

    RequirementColors { id: content; requirement: view.requirement }

    PagedListView {
        anchors { fill: parent; bottomMargin: foot.height }
        focus: true
        margin: 20
        list: content.rows
        header: RequirementHead {
            colors: content
            onStockWanted: view.stockWanted()
        }
        delegate: RequirementRowView { colors: content }
        emptyView: EmptyStateView {
            icon: "search_off"
            title: Texts.translate("beadNoMatchColors")
        }
    }
    Item {
        id: foot
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 68

        Divider { width: parent.width }
        RowLayout {
            anchors { fill: parent; leftMargin: 20; rightMargin: 20 }
            spacing: 10

            FilledButton {
                readonly property bool isSaving: content.saving.running

                Layout.fillWidth: true
                icon.name: isSaving ? "hourglass_top" : "download"
                text: Texts.translate(isSaving ? "beadRequirementExporting" : "beadRequirementExportCsv")
                enabled: !isSaving
                onClicked: content.save()
            }
            OutlinedButton {
                Layout.fillWidth: true
                icon.name: "content_copy"
                text: Texts.translate("commonCopy")
                onClicked: view.chooseCopy(this)
            }
        }
    }
}
