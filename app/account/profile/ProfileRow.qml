import QtQuick
import Tessellane.Components

// Something that the user can change: what it is, how it is now, and why it could not be changed.
ChoiceRow {
    id: row

    property string value
    property alias valueLabel: valueLabel
    // The key of a text.
    property string fault
    // Stands at the end instead of an arrow.
    property alias trailing: end.data

    width: parent.width
    horizontalPadding: 12
    verticalPadding: 11
    radius: 12
    Accessible.description: fault ? value + "\n" + faultLabel.text : value

    contentItem: Item {
        implicitHeight: Math.max(texts.height, end.height)

        Icon {
            id: symbol
            anchors.verticalCenter: parent.verticalCenter
            name: row.icon.name
            size: 21
        }
        Column {
            id: texts
            anchors {
                left: symbol.right; leftMargin: 14
                right: end.left; rightMargin: 12
                verticalCenter: parent.verticalCenter
            }
            spacing: 3

            Label {
                width: parent.width
                text: row.text
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
            Label {
                id: valueLabel
                width: parent.width
                text: row.value || "—"
                size: 15
                font.weight: 600
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            Label {
                id: faultLabel
                width: parent.width
                visible: text !== ""
                text: row.fault ? Texts.translate(row.fault) : ""
                size: 12
                color: AppColors.danger
                wrapMode: Text.Wrap
            }
        }
        Item {
            id: end
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            width: Math.max(20, childrenRect.width)
            height: Math.max(20, childrenRect.height)

            Icon {
                visible: end.children.length === 1 && !row.loading
                name: "chevron_right"
                size: 20
                color: AppColors.textSecondary
            }
        }
        Loader {
            anchors.centerIn: end
            active: row.loading
            sourceComponent: ProgressRing { size: 18 }
        }
    }
}
