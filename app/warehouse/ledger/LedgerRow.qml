import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// One change of the stock.
Item {
    id: row

    // A StockLogEntry.
    required property var modelData
    property bool showsCode: false
    property bool showsBrand: false
    // Its symbol tells whether beads came or went, not why.
    property bool hasArrow: false
    readonly property var look: ({
        "in": {icon: "add", textKey: "beadStockTypeIn"},
        "out": {icon: "remove", textKey: "beadStockTypeOut"},
        "craft_out": {icon: "checklist", textKey: "beadStockTypeCraftOut"},
        "craft_undo": {icon: "undo", textKey: "beadStockTypeCraftUndo"}
    })[modelData.type] ?? {icon: "tune", textKey: "beadStockTypeAdjust"}
    // Without what the type says already: of a bead task, only the name stays.
    readonly property string remark: modelData.remark === "手动修正" ? ""
        : modelData.remark.replace(/^(?:撤销)?任务《(.*)》.* 拼豆完成$/, "$1")
    readonly property color tone: look.icon === "tune" && !hasArrow ? AppColors.textSecondary
                                  : modelData.change > 0 ? AppColors.accent
                                  : hasArrow ? AppColors.danger : AppColors.warning

    implicitHeight: content.height + 20

    RowLayout {
        id: content
        anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter }
        spacing: 12

        Rectangle {
            implicitWidth: 32
            implicitHeight: 32
            radius: 10
            color: Qt.alpha(row.tone, 0.12)

            Icon {
                anchors.centerIn: parent
                name: !row.hasArrow ? row.look.icon : row.modelData.change > 0 ? "arrow_downward" : "arrow_upward"
                size: 18
                color: row.tone
            }
        }
        ColumnLayout {
            spacing: 2

            RowLayout {
                spacing: 8

                Label { visible: row.showsCode; text: row.modelData.beadCode; size: 13; font.weight: 800 }
                Label {
                    Layout.fillWidth: true
                    text: Texts.translate(row.look.textKey)
                    size: 12.5
                    color: row.tone
                    elide: Text.ElideRight
                }
                Label {
                    text: row.modelData.createTime > 0 ? Texts.time(row.modelData.createTime) : ""
                    size: 12
                    color: AppColors.textSecondary
                }
            }
            Label {
                Layout.fillWidth: true
                visible: text !== ""
                text: [row.showsBrand ? row.modelData.brand : "", row.remark].filter(part => part !== "").join(" · ")
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
        }
        Label {
            Layout.minimumWidth: 72 // so that the times stand in one column
            horizontalAlignment: Text.AlignRight
            text: (row.modelData.change > 0 ? "+" : "") + Texts.formatThousands(row.modelData.change)
            font.weight: 800
            color: row.tone
        }
    }
    Divider { anchors.bottom: parent.bottom; width: parent.width; opacity: 0.7 }
}
