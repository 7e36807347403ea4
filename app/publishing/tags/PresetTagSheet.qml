import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Lets the user choose among tags that many works have. Answers with all tags, also those that are not among them.
BottomSheet {
    id: sheet

    required property var tags

    // These are the same in every language, or nobody would find what others have made.
    readonly property var categories: [
        {title: "publishTagCategoryGenre", icon: "sports_esports", tone: Theme.shade("#3E7DFF", "#7FB6FF"),
         tags: ["游戏动漫", "经典像素", "萌宠动物", "国风潮玩", "植物花草", "影视二次元", "机甲科幻", "节日特辑"]},
        {title: "publishTagCategoryScenery", icon: "landscape", tone: Theme.shade("#D98A22", "#F2B95F"),
         tags: ["自然风景", "天空云朵", "落日晚霞", "星空夜景", "海滩海景", "森林雪景", "建筑地标", "田园乡村"]},
        {title: "publishTagCategoryCraft", icon: "category", tone: Theme.shade("#0EA391", "#4ED9C8"),
         tags: ["立体拼豆", "钥匙挂件", "家居实用", "冰箱贴", "新手推荐", "立牌摆件", "大板挑战"]},
        {title: "publishTagCategoryStyle", icon: "palette", tone: AppColors.accent,
         tags: ["复古8-bit", "治愈系", "极简风", "赛博朋克", "萌系可爱", "国潮非遗"]}
    ]

    header: RowLayout {
        spacing: 10

        IconBadge { symbol: "style" }
        Label {
            Layout.fillWidth: true
            text: Texts.translate("publishTagSheetTitle")
            size: 17
            font.weight: 800
            wrapMode: Text.Wrap
        }
        IconButton { // keeps the choice, unlike Escape
            Layout.margins: -8
            icon.name: "close"
            text: Texts.translate("commonClose")
            onClicked: sheet.closeWith(sheet.tags)
        }
    }
    maximumShare: 0.75
    footer: FilledButton {
        Layout.fillWidth: true
        implicitHeight: 48
        icon.name: "check"
        text: sheet.tags.length > 0 ? Texts.translate("publishTagConfirmWithCount", {count: sheet.tags.length})
                                    : Texts.translate("editorConfirm")
        onClicked: sheet.closeWith(sheet.tags)
    }

    Repeater {
        model: sheet.categories

        Column {
            id: category

            required property var modelData

            width: parent?.width ?? 0
            bottomPadding: 18
            spacing: 10

            Row {
                spacing: 8
                Icon { name: category.modelData.icon; size: 18; color: category.modelData.tone }
                Label { text: Texts.translate(category.modelData.title); font.weight: 700 }
            }
            Flow {
                width: parent.width
                spacing: 8

                Repeater {
                    model: category.modelData.tags
                    ChoiceChip {
                        required property string modelData

                        text: modelData
                        selected: sheet.tags.includes(modelData)
                        tick: ChoiceChip.Beside
                        Accessible.role: Accessible.CheckBox
                        onClicked: sheet.tags = selected ? sheet.tags.filter(tag => tag !== modelData)
                                                         : [...sheet.tags, modelData]
                    }
                }
            }
        }
    }
}
