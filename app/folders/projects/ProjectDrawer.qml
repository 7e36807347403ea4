import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Folders

// Lets the user pick one of the documents of the library. Answers with its id.
BottomSheet {
    id: drawer

    // Which are offered, as the name of a DocumentKind.
    property alias documents: library.kind
    // Puts drafts below the others, and says what they are.
    property alias finishedFirst: library.finishedFirst
    // The one that is marked.
    property string currentId

    readonly property var orders: [
        {value: "updatedDesc", icon: "update", label: Texts.translate("sortUpdatedDesc")},
        {value: "updatedAsc", icon: "hourglass_empty", label: Texts.translate("sortUpdatedAsc")},
        {value: "nameAsc", icon: "sort_by_alpha", label: Texts.translate("sortNameAsc")},
        {value: "createdDesc", icon: "fiber_new", label: Texts.translate("sortCreatedDesc")}
    ]
    readonly property var order: orders.find(entry => entry.value === library.order)

    hasCloseButton: true

    ProjectList { id: library }

    header: [
        RowLayout {
            spacing: 8

            SearchInputField {
                Layout.fillWidth: true
                focus: true
                placeholderText: Texts.translate("assetsSearchHint")
                onTextChanged: library.query = text
            }
            IconButton {
                icon.name: drawer.order.icon
                iconSize: 20
                text: drawer.order.label
                Accessible.role: Accessible.ButtonMenu
                onClicked: Layers.open("Tessellane.Components/PopupMenu", {
                    parent: this,
                    y: height,
                    entries: drawer.orders.map(entry => Object.assign({checked: entry === drawer.order}, entry))
                }, order => { if (order) library.order = order })
            }
        },
        FolderChips {
            Layout.fillWidth: true
            Layout.topMargin: 7
            visible: library.folders.length > 0
            folders: library.folders
            current: library.folder
            onChosen: id => library.folder = id
        },
        Label {
            Layout.topMargin: 7
            text: Texts.translate("projectDrawerTotalCount", {count: library.count})
            size: 12
            color: AppColors.textSecondary
        }
    ]
    list: PagedListView {
        anchors.fill: parent
        list: library.projects
        margin: 12
        topPadding: 0
        gap: 4
        delegate: ProjectRow {
            required property var modelData

            project: modelData
            isCurrent: project.id === drawer.currentId
            remark: drawer.finishedFirst && project.designStage === "draft" ? Texts.translate("workflowStatusDraft") : ""
            onClicked: drawer.closeWith(project.id)
        }
        emptyView: EmptyStateView {
            icon: "inventory_2"
            title: Texts.translate("projectDrawerEmpty")
        }
    }
}
