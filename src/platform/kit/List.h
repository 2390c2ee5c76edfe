// Rows for any number of records.
#pragma once

#include "platform/base/Listening.h"
#include "platform/kit/ScrollContainer.h"

namespace kit {

// The records of a list, of one kind or of several.
class ListData : public EventDispatcher {
public:
    ListData() = default;
    explicit ListData(std::vector<Any> items) : items_(std::move(items)) {}

    int length() const { return static_cast<int>(items_.size()); }
    Any at(int index) const { return index >= 0 && index < length() ? items_[static_cast<std::size_t>(index)] : Any(); }
    void replace(std::vector<Any> items);
    void add(const Any& item) { insert(item, length()); }
    void insert(const Any& item, int index);
    void remove(int index);

private:
    std::vector<Any> items_;
};

class List;

// What a list asks of its rows. A row is reused for other records: it drops what belonged to the old one first. For a
// new place it is told owner, index and data, in this order; the data may come before initialize().
class Row : public Control {
public:
    int index() const { return index_; }  // -1: not shown
    List* owner() const { return owner_; }
    const Any& data() const { return data_; }
    virtual void setOwner(List* owner) { owner_ = owner; }
    virtual void setIndex(int index) { index_ = index; }
    virtual void setData(const Any& data);  // also again for the same record

    bool isSelected() const { return selected_; }
    virtual void setSelected(bool selected);  // raises "change"
    virtual void onPlaced() {}                // at every placing, each scroll step included
    bool isShown() const { return index_ >= 0; }

private:
    int index_ = -1;
    List* owner_ = nullptr;
    Any data_;
    bool selected_ = false;
};

// Rows exist only in and near the window. The size of a typical one counts for all.
class List : public ScrollContainer {
public:
    using RowFactory = std::function<Ref<Row>()>;

    const Ref<ListData>& dataProvider() const { return data_; }
    void setDataProvider(const Ref<ListData>& data);  // another one begins at the top
    void setRowFactory(RowFactory factory);
    void setTypicalItem(const Any& item);
    void setLayout(const Layout& layout) override;
    void refreshViewPort();  // gives every visible row its data again

    void setSelectable(bool selectable) { selectable_ = selectable; }
    int selectedIndex() const { return selected_; }
    void setSelectedIndex(int index);                            // raises "change"; -1: none
    const std::vector<Ref<Row>>& rows() const { return rows_; }  // also those that rest

    void dispose() override;

protected:
    void listen() override;
    void measureContent(double windowWidth, double windowHeight) override;
    void scrolled() override;

private:
    void dataChanged();
    void measureTypical();
    Ref<Row> makeRow();
    Ref<Row> freeRow(int index);
    void place(Row& row, int index, bool isNew);
    void onRowTouch(display::TouchEvent& event);
    void onRowChange(Event& event);

    Ref<ListData> data_;
    Listening heard_;
    RowFactory factory_;
    Any typical_;
    Layout layout_{.kind = Layout::VERTICAL};
    Layout::Tiles tiles_;
    std::vector<Ref<Row>> rows_;
    double rowWidth_ = -1, rowHeight_ = -1;
    int selected_ = -1;
    bool selectable_ = true, refresh_ = true, selecting_ = false;
};

}  // namespace kit
