import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Tasks

// What tasks still need, in whatever state it is: on a page, in a dialog, beside the calculator.
FocusScope {
    id: view

    // The LoadedValue of a Requirement.
    required property var requirement
    // Not on a page, whose bar has it all.
    property bool hasHead: true
    property bool canBeClosed: false
    readonly property var value: requirement.value

    signal stockWanted()
    signal closed()

    ColumnLayout {
        anchors.fill: parent
        spacing: 0

        RowLayout {
            Layout.margins: 20
            Layout.topMargin: 14
            Layout.bottomMargin: 4
            visible: view.hasHead
            spacing: 4

            Label {
                Layout.fillWidth: true
                text: Texts.translate("beadRequirementTitle")
                size: 18
                font.weight: 900
                elide: Text.ElideRight
                Accessible.role: Accessible.Heading
            }
            IconButton {
                icon.name: "refresh"
                iconSize: 20
                text: Texts.translate("beadRequirementRefresh")
                onClicked: view.requirement.refresh()
            }
            IconButton {
                visible: view.canBeClosed
                icon.name: "close"
                iconSize: 20
                text: Texts.translate("commonClose")
                onClicked: view.closed()
            }
        }
        Notice {
            Layout.fillWidth: true
            Layout.leftMargin: 20
            Layout.rightMargin: 20
            visible: Boolean(view.value && view.requirement.failure)
            text: Texts.translate("beadRequirementLoadFailed")
        }
        Loader {
            id: content
            Layout.fillWidth: true
            Layout.fillHeight: true
            focus: true
            sourceComponent: view.value ? (view.value.brands.length > 0 ? result : nothing)
                             : view.requirement.loading ? waiting : failed
        }
    }

    Component {
        id: result
        RequirementResult {
            requirement: view.value
            onStockWanted: view.stockWanted()
        }
    }
    Component {
        id: nothing
        Item {
            EmptyStateView {
                anchors.centerIn: parent
                width: Math.min(320, parent.width - 40)
                icon: "grid_view"
                title: Texts.translate("beadRequirementEmpty")
            }
        }
    }
    Component {
        id: waiting
        Item { ProgressRing { anchors.centerIn: parent; size: 30 } }
    }
    Component {
        id: failed
        Item {
            LoadFailedView {
                anchors.centerIn: parent
                width: Math.min(320, parent.width - 40)
                missing: Texts.translate("beadRequirementLoadFailed")
                onRetry: view.requirement.refresh()
            }
        }
    }
}
