#pragma once

#include <stdexcept>
#include <utility>
#include <vector>

// A queue with a fixed number of places in a ring. Whoever shares it between threads locks it himself.
template <class T>
class LoopQueue {
public:
	explicit LoopQueue(size_t cap) : m_dataList(IsFit(cap) ? cap : 0) {
		if(!IsFit(cap))
			throw std::invalid_argument("LoopQueue cap not fit! need: 1~65535");
	}

	// What comes when it is full is ignored.
	void enqueue(T item) {
		if(Count == m_dataList.size())
			return;
		m_dataList[(m_head + Count++) % m_dataList.size()] = std::move(item);
	}
	// The first item, or an empty one.
	T dequeue() {
		if(Count == 0)
			return T();
		--Count;
		return std::exchange(m_dataList[std::exchange(m_head, (m_head + 1) % m_dataList.size())], T());
	}

private:
	static bool IsFit(size_t cap) { return cap >= 1 && cap <= 65535; }

	std::vector<T> m_dataList;
	size_t m_head = 0;
	size_t Count = 0;
};
